// Stands on each road. It switches on the scheme and the decoration that the run has chosen among those of the road, and
// puts everything back when the hero has left.
#pragma once

#include "engine/base/Routine.h"
#include "engine/scene/Component.h"

class BuildGroup;
class ObstacleComponent;
class ObstacleGroup;

class Obstacles : public Component {
 public:
  static const Class description;

  std::vector<Ref<Object>> obstacle;  // all schemes, each an object with an `ObstacleGroup`
  std::vector<Ref<Object>> build;     // all decorations, each an object with a `BuildGroup`

  void SetObstacleID(int obstacleId, int buildId);  // both counted from 1
  void OnDisableObstacle();
  void OnPutbackObstaclesObstacleOver();  // the scheme has given everything back

  void AddObstacles(ObstacleComponent& dropped);  // it came onto the road during the run
  std::string GetObstacleName() const;            // of the road and its scheme
  void ShowShakeColor(float r, float g, float b, float a, float duration, float speed);

  // In a scene that is edited: writes all schemes into their records and puts them out of sight.
  void HideObstacles();
  void HideBuilds();

  void onCreated() override;

 private:
  Routine SetActive();

  int m_obstacleID = -1, m_buildID = -1;  // counted from 0
  Ref<ObstacleGroup> m_obstacleGroup;     // none while nothing is shown, like the next
  Ref<BuildGroup> m_buildGroup;
  RoutineSlot m_switching;
  bool m_isInDisable = false;  // the road is put away already
};
