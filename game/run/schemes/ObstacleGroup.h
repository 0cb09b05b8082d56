// A scheme: all enemies, obstacles, pickups and triggers of a road. A road can have several; a run uses one. It is built
// together with its road, and stays switched off until the run chooses it.
#pragma once

#include "engine/base/Living.h"
#include "game/run/schemes/ObstacleGroupBase.h"
#include "leveldata/records/PickupData.h"

class DataSerializableProxyBehavior;
class PickupSpawn;
class PickupSpawnGroup;
struct ObstacleGroupData;

class ObstacleGroup : public ObstacleGroupBase {
 public:
  static const Class description;

  static constexpr float ShowDistance = 180;  // from the hero to obstacles that appear

  bool canUseDriver = true;
  std::vector<PropSpawnInfoData> propSpawnInfos;
  std::vector<Ref<PickupSpawnGroup>> pickupGroups;

  void CreateObstacleGroup(const ObstacleGroupData& data, bool isPlaying);  // false: for a designer

  void ShowObstacles();     // the hero enters the road
  void PutbackObstacles();  // he has left it

  // What has come onto the road during the run, and goes with it.
  void AddDropObstacles(ObstacleComponent& obstacle);
  void ClearDropObs(const Ref<ObstacleComponent>& obstacle);
  void addPickupSpawnToList(const Ref<Object>& spawn, bool isSetParent);

  void onEnabled() override;
  void onFrame() override;

  // --- in a scene that is edited; see SchemeAuthoring.cpp
  void TransObstacleGroup();    // builds the scheme from the record of its object
  void DeserializeObstacles();  // shows its obstacles and pickups
  // All that stands below the object becomes the record, and the obstacles and pickups vanish. False, with a log line and
  // without any change, when something is not complete.
  bool SerializeObstacles();
  void TransObstacleGroupData(const Ref<DataSerializableProxyBehavior>& target);

  void CreateObstacle(int obstacleID);
  void CreateEnemyField();
  void CreateObstacleContainer();
  void CreateCoinSpline();
  void CreateCameraParameterRecored();
  void CreateStoryControl();
  void CreateObstacleCameras();
  void CreateObstacleCG();
  void CreateTrainModeTrigger();
  void CreatePushPoint();
  void CreateTrap();
  void CreateRoadIndependentCamera();

 private:
  void CreatePickupGroups(const ObstacleGroupData& data, bool isPlaying);
  bool ShowObstacleInEdit(const ObstacleComponentFieldInfo& info, int place);
  ObstacleComponentFieldInfoData RecordOf(ObstacleComponent& obstacle) const;
  bool CheckObstacles() const;
  void FindContainers();
  void SerializeObstacleObjects();
  void SerializePickupGroups();
  void SerializeContainers();

  void ShowNearObstacles(Vec3 hero);
  void RemoveObstacles();

  bool m_startShow = false;
  bool m_showAllContainer = false;  // they go back to their start in the next frame of the fight
  Living<ObstacleComponent> m_dropObsList;
  Living<PickupSpawn> m_addPickupSpawnList;
};
