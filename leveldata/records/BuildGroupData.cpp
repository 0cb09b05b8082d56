/*
 * Describes the fields of the scenery records and the names of their enum values. The records
 * nest: a group holds lists of pieces and zones, and a piece may hold the data of its motion. They
 * are defined from the inside out, so within this file the record of a part is initialised before
 * that of its owner.
 */
#include "leveldata/records/BuildGroupData.h"

#include "engine/scene/Transform.h"

// The argument only selects the overload; its value isn't used. The table is made at the first
// call, so it is ready even for static initialisers of other files. Values are stored as numbers,
// and the enum gives none explicitly: a new one belongs at the end, or 静止 would no longer be 2.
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

// The axes are those of the object, so they turn with it. A value that is neither X轴 nor Y轴, even
// one outside the enum, gives the forward axis.
Vec3 axisOf(RotateType type, const Transform& object) {
  return type == RotateType::X轴 ? object.right() : type == RotateType::Y轴 ? object.up() : object.forward();
}

const Record BuildComponentInfoData::description =
    Record::of<BuildComponentInfoData>("BuildComponentInfoData")
        .FIELDS(BuildComponentInfoData, moveType, rotateType, target, speed, acceration, activeDis, animClip);

const Record BuildInfoData::description =
    Record::of<BuildInfoData>("BuildInfoData")
        .FIELDS(BuildInfoData, buildName, localPosition, localRotation, localScale, buildCompInfo);

// Lists the inherited placement fields itself, after `name`, and so names no base.
const Record DeadTriggerData::description =
    Record::of<DeadTriggerData>("DeadTriggerData")
        .FIELDS(DeadTriggerData, name, localPosition, localRotation, localScale, colliderCenter, colliderSize,
                resurrectPosition);

const Record BoxColliderData::description =
    Record::of<BoxColliderData>("BoxColliderData")
        .FIELDS(
            BoxColliderData, name, localPosition, localRotation, localScale, colliderCenter, colliderSize);

const Record RoadChangeData::description =
    Record::of<RoadChangeData>("RoadChangeData")
        .FIELDS(
            RoadChangeData, swipeDir, localPosition, localRotation, localScale, colliderCenter, colliderSize);

// Unlike its neighbours, this record names `PlacedData` as its base and lists only its own fields.
const Record RoadSplineData::description =
    Record::of<RoadSplineData, PlacedData>("RoadSplineData")
        .FIELDS(RoadSplineData, colliderCenter, colliderSize, splineNodesPos, splineNodesRot, speed, trackId);

const Record FishPushData::description =
    Record::of<FishPushData>("FishPushData")
        .FIELDS(FishPushData, type, localPosition, localRotation, localScale, colliderCenter, colliderSize);

const Record BuildGroupData::description =
    Record::of<BuildGroupData>("BuildGroupData")
        .FIELDS(BuildGroupData, buildList, deadZone, boxCollider, roadChange, roadSpline, fishPush);
