// The parts of an obstacle that play their clips one after the other. It begins so many seconds before the hero reaches it.
#pragma once

#include "game/obstacles/component/ObstacleSequence.h"
#include "game/obstacles/component/ObstacleSettings.h"

class ClipPlayer;
class ObstacleComponent;

class ObstacleChain final : public ObstacleSequence {
 public:
  explicit ObstacleChain(ObstacleComponent& obstacle) : m_obstacle(obstacle) {}

  void Deserialize();
  void CopyFrom(const ObstacleComponent& tuned);
  void Init();
  bool IsTime() const;

 private:
  std::size_t Count() const override;
  float Play(std::size_t index) override;
  void PlayClip(std::size_t index);
  void MovePart(const ObstacleChainLink& link);
  static Ref<ClipPlayer> AnimOf(const ObstacleChainLink& link);

  ObstacleComponent& m_obstacle;
  std::vector<ObstacleChainLink> m_original;  // as the template has them
  std::vector<Quat> m_rotations;              // of the targets, as the template has them
};
