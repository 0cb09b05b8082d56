// The steps of an obstacle that moves, turns, shows and hides its parts, one after the other. It begins so many seconds before
// the hero reaches it.
#pragma once

#include "game/obstacles/component/ObstacleSequence.h"
#include "game/obstacles/component/ObstacleSettings.h"

class ObstacleComponent;

class ObstacleSteps final : public ObstacleSequence {
 public:
  explicit ObstacleSteps(ObstacleComponent& obstacle) : m_obstacle(obstacle) {}

  void Deserialize();
  void Init();
  bool IsTime() const;

 private:
  std::size_t Count() const override;
  float Play(std::size_t index) override;
  void Apply(const ObstacleStep& step);
  void ApplyToItself(const ObstacleStep& step);

  ObstacleComponent& m_obstacle;
  std::vector<ObstacleStep> m_original;  // as the template has them
  float m_moreDataActiveTime = 0;        // seconds before the hero arrives; 0: at once
};
