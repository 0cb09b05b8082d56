// Places on the road that change the camera.
#pragma once

#include "leveldata/records/PlacedData.h"

// For this obstacle scheme, for all schemes.
enum class CameraRecorderType { 仅适用当前障碍方案, 适用于所有障碍方案 };
const Names& names(CameraRecorderType);

enum class TriggerType { 主角触发, 怪物触发 };  // by the hero, by an enemy
const Names& names(TriggerType);

// A zone that changes how the camera follows the hero. Each damping says how fast its value changes.
struct CameraParameterRecorderData : PlacedData {
  std::string name;
  CameraRecorderType type = CameraRecorderType::仅适用当前障碍方案;
  bool isOnce = false, playerStop = false;
  float distance = 0, height = 0, shiftAngle = 0, distanceDamping = 0, heightDamping = 0;
  float shiftDamping = 0;
  bool isFollowTarget = false, isLerpDamping = false;
  float lerpDamping = 0;
  bool isAutoReset = false;
  float duration = 0;
  bool isAutoRotate = false, restorePreParam = false;
  Vec3 colliderCenter{0};
  float colliderRadius = 0, fileOfView = 0, farClipPlane = 0;
  Vec3 targetPos{0}, targetRot{0};
  float targetPosDamping = 0, targetRotDamping = 0, fieldOfViewDamping = 0, farDamping = 0;
  bool restoreDemping = false, isAutoRestore = false;
  float autoRestoreTime = 0;

  static const Record description;
};

// A flight of the camera along nodes. It starts when the hero enters a box.
struct ObstacleCameraData : PlacedData {
  int fildID = 0, enemyContainerID = 0;
  std::vector<Vec3> nodesLocalPosition;
  // Seconds on the way to each node, and there. The last ones belong to the way back.
  std::vector<float> time, delay;
  Vec3 center{0}, size{0};
  std::vector<Vec3> rotate;  // one for each node
  bool isReturnStart = true;

  static const Record description;
};

// A cut-scene, and the pose of the boss in it.
struct ObstacleCGData : PlacedData {
  int fildId = 0;
  Vec3 center{0}, size{0}, localPositionBoss{0};
  Quat localRotationBoss;
  Vec3 localScaleBoss{0};

  static const Record description;
};

// A camera for a story. It starts when the hero or an enemy comes near.
struct RoadIndependentCameraData {
  Vec3 localPosition{0};
  int ID = 0;  // the same as `independentCameraID` of an enemy
  TriggerType triggerType = TriggerType::主角触发;
  float triggerDis = 0;
  std::string animBoneName;

  static const Record description;
};
