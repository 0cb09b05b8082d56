// How obstacles, scenery and some enemies move and play their clips.
#pragma once

#include "engine/animation/WrapMode.h"
#include "engine/base/Ref.h"
#include "leveldata/records/ObstacleTypes.h"
#include "leveldata/records/PlacedData.h"

class ClipPlayer;
class Object;

struct ObstacleAnimClipData {
  std::string name;
  float speed = 1;
  int wrapMode = 0;  // the number of a `WrapMode`

  static const Record description;
};

// One step in a series of animations. It can also move and turn its object.
struct ObstacleMultiAnimData {
  Vec3 animTargetPos{0};
  bool isActive = false;
  float nextTime = 0.2f;  // seconds until the next step
  bool defShow = true, activeShow = true;
  std::string animName;
  float speed = 1;
  WrapMode wrapMode = WrapMode::Once;
  bool isMove = false;
  Vec3 moveVec{0};
  float moveTime = 0.8f;
  bool isRot = false;
  Vec3 rotVec{0};
  float rotTime = 0.8f;

  // These are set when the obstacle is placed, and not stored.
  Ref<Object> animTarget;
  Ref<ClipPlayer> anim;

  void SetData(const ObstacleMultiAnimData& other) { description.copy(this, &other); }

  static const Record description;
};

struct ObstacleMultiAnimTriggerData {
  float activeTime = 2;

  void SetData(const ObstacleMultiAnimTriggerData& other) { *this = other; }

  static const Record description;
};

// One step at a certain time: it shows, hides, moves, turns or animates an object.
struct ObstacleMoreData {
  ObstacleMoreState state = ObstacleMoreState::初始化;
  float gapTime = 0;  // seconds until the next step
  ObstacleMoreItemType type = ObstacleMoreItemType::显示;
  Vec3 Vec{0};  // the distance of a move, or the angles of a turn
  float time = 0;
  std::string str;  // the clip of an animation

  Ref<Object> target;  // set when the obstacle is placed, and not stored

  void SetData(const ObstacleMoreData& other) { description.copy(this, &other); }

  static const Record description;
};

// A movement along nodes.
struct ObstacleMoveComponentData {
  ObstacleMoveType moveType = ObstacleMoveType::直线移动;
  std::vector<Vec3> nodesPos;
  std::vector<Quat> nodesRot;
  ObstacleMoveStyle moveStyle = ObstacleMoveStyle::Once;
  float speed = 0;
  bool close = false;
  int loopTimer = 0;
  bool isLineDir = false;

  static const Record description;
};
