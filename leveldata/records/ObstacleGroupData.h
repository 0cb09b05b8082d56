// One scheme: all enemies, obstacles, pickups and triggers of a road. A road can have several schemes; a run uses one.
#pragma once

#include "leveldata/records/CameraData.h"
#include "leveldata/records/EnemyData.h"
#include "leveldata/records/ObstacleData.h"
#include "leveldata/records/PickupData.h"
#include "leveldata/records/TrapControlData.h"
#include "leveldata/records/TriggerData.h"

// The lists own their elements, so copying a scheme copies them as well. The optional parts of an
// obstacle are held by shared_ptr, however, and stay common to both copies: a change to one copy's
// triggerTargetInfo shows in the other.
struct ObstacleGroupData {
  bool canUseDriver = true;
  std::vector<ObstacleComponentFieldInfoData> obstacleInfoList;
  std::vector<ObstacleContainerFieldInfoData> obstacleContainerList;
  std::vector<PropSpawnInfoData> propSpawnInfos;
  std::vector<PickupSpawnGroupData> pickupGroups;
  std::vector<CameraParameterRecorderData> cameraParameterRecord;
  std::vector<SwitchRoadModeData> roadModes;
  std::vector<StoryControlData> storyControl;
  std::vector<EnemyFieldData> enemyFields;
  std::vector<ObstacleCameraData> obstacleCameras;
  std::vector<ObstacleCGData> obstacleCG;
  std::vector<TrainModeTriggerData> trainModeTrigger;
  std::vector<PushPointData> pushPoints;
  std::vector<TrapControlData> trapControls;
  std::vector<RoadIndependentCameraData> independentCameras;

  // A list added above must also be named in this record's FIELDS, or it is not stored with the
  // scheme.
  static const Record description;
};
