#include "leveldata/records/CameraData.h"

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

const Record CameraParameterRecorderData::description =
    Record::of<CameraParameterRecorderData>("CameraParameterRecorderData")
        .field("name", &CameraParameterRecorderData::name)
        .field("localPosition", &CameraParameterRecorderData::localPosition)
        .field("localRotation", &CameraParameterRecorderData::localRotation)
        .field("localScale", &CameraParameterRecorderData::localScale)
        .field("type", &CameraParameterRecorderData::type)
        .field("isOnce", &CameraParameterRecorderData::isOnce)
        .field("playerStop", &CameraParameterRecorderData::playerStop)
        .field("distance", &CameraParameterRecorderData::distance)
        .field("height", &CameraParameterRecorderData::height)
        .field("shiftAngle", &CameraParameterRecorderData::shiftAngle)
        .field("distanceDamping", &CameraParameterRecorderData::distanceDamping)
        .field("heightDamping", &CameraParameterRecorderData::heightDamping)
        .field("shiftDamping", &CameraParameterRecorderData::shiftDamping)
        .field("isFollowTarget", &CameraParameterRecorderData::isFollowTarget)
        .field("isLerpDamping", &CameraParameterRecorderData::isLerpDamping)
        .field("lerpDamping", &CameraParameterRecorderData::lerpDamping)
        .field("isAutoReset", &CameraParameterRecorderData::isAutoReset)
        .field("duration", &CameraParameterRecorderData::duration)
        .field("isAutoRotate", &CameraParameterRecorderData::isAutoRotate)
        .field("restorePreParam", &CameraParameterRecorderData::restorePreParam)
        .field("colliderCenter", &CameraParameterRecorderData::colliderCenter)
        .field("colliderRadius", &CameraParameterRecorderData::colliderRadius)
        .field("fileOfView", &CameraParameterRecorderData::fileOfView)
        .field("farClipPlane", &CameraParameterRecorderData::farClipPlane)
        .field("targetPos", &CameraParameterRecorderData::targetPos)
        .field("targetRot", &CameraParameterRecorderData::targetRot)
        .field("targetPosDamping", &CameraParameterRecorderData::targetPosDamping)
        .field("targetRotDamping", &CameraParameterRecorderData::targetRotDamping)
        .field("fieldOfViewDamping", &CameraParameterRecorderData::fieldOfViewDamping)
        .field("farDamping", &CameraParameterRecorderData::farDamping)
        .field("restoreDemping", &CameraParameterRecorderData::restoreDemping)
        .field("isAutoRestore", &CameraParameterRecorderData::isAutoRestore)
        .field("autoRestoreTime", &CameraParameterRecorderData::autoRestoreTime);

const Record ObstacleCameraData::description =
    Record::of<ObstacleCameraData, PlacedData>("ObstacleCameraData")
        .field("fildID", &ObstacleCameraData::fildID)
        .field("enemyContainerID", &ObstacleCameraData::enemyContainerID)
        .field("nodesLocalPosition", &ObstacleCameraData::nodesLocalPosition)
        .field("time", &ObstacleCameraData::time)
        .field("delay", &ObstacleCameraData::delay)
        .field("center", &ObstacleCameraData::center)
        .field("size", &ObstacleCameraData::size)
        .field("rotate", &ObstacleCameraData::rotate)
        .field("isReturnStart", &ObstacleCameraData::isReturnStart);

const Record ObstacleCGData::description =
    Record::of<ObstacleCGData, PlacedData>("ObstacleCGData")
        .field("fildId", &ObstacleCGData::fildId)
        .field("center", &ObstacleCGData::center)
        .field("size", &ObstacleCGData::size)
        .field("localPositionBoss", &ObstacleCGData::localPositionBoss)
        .field("localRotationBoss", &ObstacleCGData::localRotationBoss)
        .field("localScaleBoss", &ObstacleCGData::localScaleBoss);

const Record RoadIndependentCameraData::description =
    Record::of<RoadIndependentCameraData>("RoadIndependentCameraData")
        .field("localPosition", &RoadIndependentCameraData::localPosition)
        .field("ID", &RoadIndependentCameraData::ID)
        .field("triggerType", &RoadIndependentCameraData::triggerType)
        .field("triggerDis", &RoadIndependentCameraData::triggerDis)
        .field("animBoneName", &RoadIndependentCameraData::animBoneName);
