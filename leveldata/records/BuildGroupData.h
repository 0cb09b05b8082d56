// The scenery of a road, its invisible walls and its deadly zones.
#pragma once

#include "leveldata/records/ObstacleMotionData.h"

enum class MoveType { 两点移动, 旋转, 静止 };  // between two points, turning, still
const Names& names(MoveType);

enum class RotateType { X轴, Y轴, Z轴 };
const Names& names(RotateType);
Vec3 axisOf(RotateType type, const Transform& object);  // in the world

// How a piece of scenery moves.
struct BuildComponentInfoData {
  MoveType moveType = MoveType::两点移动;
  RotateType rotateType = RotateType::X轴;
  Vec3 target{0};
  float speed = 0, acceration = 0;
  float activeDis = 0;  // it starts when the hero is so near
  std::shared_ptr<ObstacleAnimClipData> animClip;

  static const Record description;
};

// One piece of scenery. `buildName` is the name of its template.
struct BuildInfoData {
  std::string buildName;
  Vec3 localPosition{0};
  Vec3 localRotation{0};  // degrees
  Vec3 localScale{0};
  std::shared_ptr<BuildComponentInfoData> buildCompInfo;  // none when it does not move

  static const Record description;
};

// A zone that kills the hero, and the place where he returns to life.
struct DeadTriggerData : PlacedData {
  std::string name;
  Vec3 colliderCenter{0}, colliderSize{0}, resurrectPosition{0};

  static const Record description;
};

// An invisible wall.
struct BoxColliderData : PlacedData {
  std::string name;
  Vec3 colliderCenter{0}, colliderSize{0};

  static const Record description;
};

// This record and the next two are stored but not used yet.
struct RoadChangeData : PlacedData {
  int swipeDir = 0;
  Vec3 colliderCenter{0}, colliderSize{0};

  static const Record description;
};

struct RoadSplineData : PlacedData {
  Vec3 colliderCenter{0}, colliderSize{0};
  std::vector<Vec3> splineNodesPos;
  std::vector<Quat> splineNodesRot;
  float speed = 0;
  int trackId = 0;

  static const Record description;
};

struct FishPushData : PlacedData {
  int type = 0;
  Vec3 colliderCenter{0}, colliderSize{0};

  static const Record description;
};

// One scheme: all the scenery of a road. A road can have several schemes; a run uses one.
struct BuildGroupData {
  std::vector<BuildInfoData> buildList;
  std::vector<DeadTriggerData> deadZone;
  std::vector<BoxColliderData> boxCollider;
  std::vector<RoadChangeData> roadChange;
  std::vector<RoadSplineData> roadSpline;
  std::vector<FishPushData> fishPush;

  static const Record description;
};
