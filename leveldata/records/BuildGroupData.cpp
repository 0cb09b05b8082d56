#include "leveldata/records/BuildGroupData.h"

const Names& names(MoveType) {
  static const Names table(
      {{"两点移动", MoveType::两点移动}, {"旋转", MoveType::旋转}, {"静止", MoveType::静止}},
      Names::Stored::Numbers);
  return table;
}

const Names& names(RotateType) {
  static const Names table(
      {{"X轴", RotateType::X轴}, {"Y轴", RotateType::Y轴}, {"Z轴", RotateType::Z轴}}, Names::Stored::Numbers);
  return table;
}

const Record BuildComponentInfoData::description =
    Record::of<BuildComponentInfoData>("BuildComponentInfoData")
        .field("moveType", &BuildComponentInfoData::moveType)
        .field("rotateType", &BuildComponentInfoData::rotateType)
        .field("target", &BuildComponentInfoData::target)
        .field("speed", &BuildComponentInfoData::speed)
        .field("acceration", &BuildComponentInfoData::acceration)
        .field("activeDis", &BuildComponentInfoData::activeDis)
        .field("animClip", &BuildComponentInfoData::animClip);

const Record BuildInfoData::description =
    Record::of<BuildInfoData>("BuildInfoData")
        .field("buildName", &BuildInfoData::buildName)
        .field("localPosition", &BuildInfoData::localPosition)
        .field("localRotation", &BuildInfoData::localRotation)
        .field("localScale", &BuildInfoData::localScale)
        .field("buildCompInfo", &BuildInfoData::buildCompInfo);

const Record DeadTriggerData::description =
    Record::of<DeadTriggerData>("DeadTriggerData")
        .field("name", &DeadTriggerData::name)
        .field("localPosition", &DeadTriggerData::localPosition)
        .field("localRotation", &DeadTriggerData::localRotation)
        .field("localScale", &DeadTriggerData::localScale)
        .field("colliderCenter", &DeadTriggerData::colliderCenter)
        .field("colliderSize", &DeadTriggerData::colliderSize)
        .field("resurrectPosition", &DeadTriggerData::resurrectPosition);

const Record BoxColliderData::description =
    Record::of<BoxColliderData>("BoxColliderData")
        .field("name", &BoxColliderData::name)
        .field("localPosition", &BoxColliderData::localPosition)
        .field("localRotation", &BoxColliderData::localRotation)
        .field("localScale", &BoxColliderData::localScale)
        .field("colliderCenter", &BoxColliderData::colliderCenter)
        .field("colliderSize", &BoxColliderData::colliderSize);

const Record RoadChangeData::description =
    Record::of<RoadChangeData>("RoadChangeData")
        .field("swipeDir", &RoadChangeData::swipeDir)
        .field("localPosition", &RoadChangeData::localPosition)
        .field("localRotation", &RoadChangeData::localRotation)
        .field("localScale", &RoadChangeData::localScale)
        .field("colliderCenter", &RoadChangeData::colliderCenter)
        .field("colliderSize", &RoadChangeData::colliderSize);

const Record RoadSplineData::description =
    Record::of<RoadSplineData, PlacedData>("RoadSplineData")
        .field("colliderCenter", &RoadSplineData::colliderCenter)
        .field("colliderSize", &RoadSplineData::colliderSize)
        .field("splineNodesPos", &RoadSplineData::splineNodesPos)
        .field("splineNodesRot", &RoadSplineData::splineNodesRot)
        .field("speed", &RoadSplineData::speed)
        .field("trackId", &RoadSplineData::trackId);

const Record FishPushData::description =
    Record::of<FishPushData>("FishPushData")
        .field("type", &FishPushData::type)
        .field("localPosition", &FishPushData::localPosition)
        .field("localRotation", &FishPushData::localRotation)
        .field("localScale", &FishPushData::localScale)
        .field("colliderCenter", &FishPushData::colliderCenter)
        .field("colliderSize", &FishPushData::colliderSize);

const Record BuildGroupData::description =
    Record::of<BuildGroupData>("BuildGroupData")
        .field("buildList", &BuildGroupData::buildList)
        .field("deadZone", &BuildGroupData::deadZone)
        .field("boxCollider", &BuildGroupData::boxCollider)
        .field("roadChange", &BuildGroupData::roadChange)
        .field("roadSpline", &BuildGroupData::roadSpline)
        .field("fishPush", &BuildGroupData::fishPush);
