// The parts of an obstacle that play their clips one after the other. It begins so many seconds before the hero reaches it.
#pragma once

#include <vector>

#include "engine/math/Math.h"
#include "game/obstacles/movers/ObstacleMoreMoveVO.h"

class ClipPlayer;
class ObstacleComponent;
struct ObstacleChainLink;

class ObstacleChain {
 public:
  explicit ObstacleChain(ObstacleComponent& obstacle) : m_obstacle(obstacle) {}

  void Deserialize();
  void CopyFrom(const ObstacleComponent& tuned);
  void Init();
  bool IsTime() const;
  void Begin();
  void Update();

 private:
  void PlayNext();
  void Play(const ObstacleChainLink& link);
  void Move(const ObstacleChainLink& link);
  static Ref<ClipPlayer> AnimOf(const ObstacleChainLink& link);

  ObstacleComponent& m_obstacle;
  std::vector<Quat> m_rotations;  // of the targets, as the template has them
  std::vector<ObstacleMultAnimMoveVO> m_multAnimMoveList;
  std::size_t m_multiAnimInd = 0;  // the next one
  float m_multiAnimTimeCurr = 0;   // seconds until its turn comes
};
