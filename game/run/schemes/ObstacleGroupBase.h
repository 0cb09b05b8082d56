// What a road and a ride on a train have in common: enemy fields that are fought one after the other, and what stands
// in them.
#pragma once

#include "engine/base/Living.h"
#include "engine/scene/Component.h"
#include "game/run/schemes/ObstacleComponentFieldInfo.h"
#include "game/run/schemes/ObstacleContainerFieldInfo.h"

class CameraParameterRecorder;
class EnemyField;
class ObstacleCG;
class ObstacleCamera;
class ObstacleComponent;
class ObstacleContainer;
class PushPoint;
class RoadIndependentCamera;
class StoryControl;
class TrainModeTrigger;
class TrapControl;
struct Template;

class ObstacleGroupBase : public Component {
 public:
  static const Class description;

  // In a scene that is edited: those that no object shows.
  std::vector<ObstacleComponentFieldInfo> obstacleInfoList;
  std::vector<ObstacleContainerFieldInfo> obstacleContainerList;
  std::vector<Ref<Object>> obstacleObjs;              // one for each obstacle, none until it appears
  std::vector<Ref<ObstacleComponent>> obstacleComps;  // the same
  std::vector<Ref<ObstacleContainer>> obstacleContainers;
  std::vector<Ref<EnemyField>> enemyFields;  // in the order in which the hero meets them
  std::vector<Ref<CameraParameterRecorder>> cameraParmRecord;
  std::vector<Ref<ObstacleCamera>> obstacleCameras;
  std::vector<Ref<ObstacleCG>> obstacleCG;
  std::vector<Ref<RoadIndependentCamera>> independentCameras;
  std::vector<Ref<StoryControl>> storyControl;
  std::vector<Ref<TrainModeTrigger>> trainModeTrigger;
  std::vector<Ref<PushPoint>> pushPoints;
  std::vector<Ref<TrapControl>> trapControls;

  bool isEnterNextRoad = false;  // all fields are cleared, and the last enemies are leaving
  int enemyFieldIndex = 0;       // the present field

  void InitEnemyFields();   // opens the first field
  void UpdateEnemyField();  // in every frame of the fight

  int GetEnemyFieldID(const Ref<EnemyField>& field) const;  // counted from 1; 0 when it is not here
  Ref<ObstacleContainer> GetObstacleContainer(int id) const;
  Ref<Object> GetObstacleContainerTrans(int id) const;  // below it hangs what the container carries
  Ref<RoadIndependentCamera> GetRoadIndependentCamera(int ID) const;  // one that an enemy can start

  // What happens in a field, for the obstacles that move along broken lines.
  void UpdateBrokenLineFiledTime(int fieldId, int waveIndex, float fieldTime);
  void UpdateBrokenLineWaveFinished(int fieldId, int waveIndex);

  // An effect of something on the road, such as dust where it falls. It goes with the road.
  static void ShowEffect(Object& cause, const Template& effect, Vec3 position, const Quat& rotation);

 protected:
  bool BelongsToField(const ObstacleComponentFieldInfo& info) const;  // or to a wave of one
  void ShowObstacle(int index);                                       // on what carries it, if anything does
  void ReturnObstacles();                                             // to the pools
  void ResetContainers();                                             // back to their start
  void RemoveEffects();

 private:
  Ref<ObstacleComponent> TakeObstacle(int index, const Ref<Object>& parent);
  void OpenField(int index);
  void ShowEnemyField(EnemyField& enemyField);
  std::vector<Ref<ObstacleComponent>> ShowFieldObstacles(EnemyField& enemyField);
  void CloseField();
  bool LeadsToTrain() const;  // the road goes on to a ride
  void FinishRoad();

  Living<Object> m_effects;
};
