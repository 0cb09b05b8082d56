// The steps of an obstacle that moves, turns, shows and hides its parts, one after the other. It begins so many seconds before
// the hero reaches it.
#pragma once

#include <memory>
#include <vector>

class ObstacleComponent;
class ObstacleMoreMoveVO;
struct ObstacleStep;

class ObstacleSteps {
 public:
  explicit ObstacleSteps(ObstacleComponent& obstacle);
  ~ObstacleSteps();

  void Deserialize();
  void Init();
  bool IsTime() const;
  void Begin();
  void Update();

 private:
  void PlayNext();
  void Apply(const ObstacleStep& step);
  void ApplyToItself(const ObstacleStep& step);

  ObstacleComponent& m_obstacle;
  std::vector<std::unique_ptr<ObstacleMoreMoveVO>> m_moreDataMoveList;
  float m_moreDataActiveTime = 0;  // seconds before the hero arrives; 0: at once
  std::size_t m_moreDataInd = 0;   // the next step
  float m_moreGapTime = 0;         // seconds until it comes
};
