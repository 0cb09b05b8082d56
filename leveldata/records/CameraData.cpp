/*
 * Describes the records of the places that change the camera, and the names of their enum values.
 * Some records name `PlacedData` as their base, while others list the fields of their placement
 * themselves.
 */
#include "leveldata/records/CameraData.h"

// Stored as numbers that follow the order of the enum, 0 and 1, so changing that order would
// change the meaning of stored data.
const Names& names(CameraRecorderType) {
  static const Names table(
      {{"仅适用当前障碍方案", CameraRecorderType::仅适用当前障碍方案},
       {"适用于所有障碍方案", CameraRecorderType::适用于所有障碍方案}},
      Names::Stored::Numbers);
  return table;
}

const Names& names(TriggerType) {
  static const Names table(
      {{"主角触发", TriggerType::主角触发}, {"怪物触发", TriggerType::怪物触发}}, Names::Stored::Numbers);
  return table;
}

// The placement comes after `name` and is listed here field by field, so no base is named although
// the struct has one.
const Record CameraParameterRecorderData::description =
    Record::of<CameraParameterRecorderData>("CameraParameterRecorderData")
        .FIELDS(
            CameraParameterRecorderData, name, localPosition, localRotation, localScale, type, isOnce,
            playerStop, distance, height, shiftAngle, distanceDamping, heightDamping, shiftDamping,
            isFollowTarget, isLerpDamping, lerpDamping, isAutoReset, duration, isAutoRotate, restorePreParam,
            colliderCenter, colliderRadius, fileOfView, farClipPlane, targetPos, targetRot, targetPosDamping,
            targetRotDamping, fieldOfViewDamping, farDamping, restoreDemping, isAutoRestore, autoRestoreTime);

// The lists for the nodes are separate fields and are matched by index. Whoever adds or removes a
// node must change `nodesLocalPosition`, `rotate`, `time` and `delay` together.
const Record ObstacleCameraData::description =
    Record::of<ObstacleCameraData, PlacedData>("ObstacleCameraData")
        .FIELDS(ObstacleCameraData, fildID, enemyContainerID, nodesLocalPosition, time, delay, center, size,
                rotate, isReturnStart);

const Record ObstacleCGData::description =
    Record::of<ObstacleCGData, PlacedData>("ObstacleCGData")
        .FIELDS(ObstacleCGData, fildId, center, size, localPositionBoss, localRotationBoss, localScaleBoss);

// This struct isn't a `PlacedData`: it has a position, but no rotation or scale.
const Record RoadIndependentCameraData::description =
    Record::of<RoadIndependentCameraData>("RoadIndependentCameraData")
        .FIELDS(RoadIndependentCameraData, localPosition, ID, triggerType, triggerDis, animBoneName);
