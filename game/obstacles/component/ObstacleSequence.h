// Lets the parts of an obstacle do one thing after the other, with pauses between them. `ObstacleSteps` and `ObstacleChain` say
// what there is to do.
#pragma once

#include <algorithm>
#include <vector>

#include "game/obstacles/movers/ObstacleMoreMoveVO.h"

class ObstacleSequence {
 public:
  virtual ~ObstacleSequence() = default;

  void Begin();
  void Update();  // in each frame since then

 protected:
  virtual std::size_t Count() const = 0;
  virtual float Play(std::size_t index) = 0;  // answers the seconds until the next one
  void Move(const ObstacleMoreMoveVO& part) { m_moves.push_back(part); }
  void Rest();  // until it begins

  // Gives the list of a template the values of a record, which may have fewer. The obstacle comes from a pool, so those of
  // an earlier place go first.
  template <class Own, class Stored>
  static void fill(std::vector<Own>& own, std::vector<Own>& original, const std::vector<Stored>& stored) {
    original.empty() ? original = own : own = original;
    for (std::size_t i = 0; i < std::min(own.size(), stored.size()); ++i) own[i].SetData(stored[i]);
  }

 private:
  void PlayNext();

  std::vector<ObstacleMoreMoveVO> m_moves;  // that are still on their way
  std::size_t m_next = 0;
  float m_wait = 0;  // seconds until its turn comes
  bool m_hasBegun = false;
};
