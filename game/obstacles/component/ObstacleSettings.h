// What the template of an obstacle says about it: what kind it is, what a touch does, and which parts take part.
#pragma once

#include "engine/base/Asset.h"
#include "leveldata/records/ObstacleData.h"

struct Template;

// It stands, moves between two points, floats on its place, follows a curve, is built from blocks, moves in straight lines,
// or plays a list of steps.
enum class ObstacleType { 静态障碍, 两点移动, 原地漂浮, 曲线移动, 积木动画, 折线移动, 多功能 };
const Names& names(ObstacleType);

// What happens when the hero touches it.
enum class TriggerResult {
  无,
  角色受伤,            // an event each time
  生成物体,            // another object takes its place
  点击击飞,            // nothing, but a tap of the player knocks it away
  碰撞击飞,            // it is knocked away
  加速,                // nothing, as yet
  弹跳,                // he jumps to another place
  收集,                // it goes back to the pool
  生成收集物组,        // its pickups take its place
  不销毁加角色受伤,    // an event once
  复活销毁加角色受伤,  // the same
  减速,                // nothing, as yet
  打击BOSS,
  播放屏幕特效,
  主角跟随,  // he rides on it
};
const Names& names(TriggerResult);

// When its sound plays: never, always, with a clip, at a touch. The last one prepares the sound only.
enum class ObstacleAudioType { 无, 无限循环, 动画触发, 碰撞触发, 距离触发 };
const Names& names(ObstacleAudioType);

struct TriggerResultData {
  Asset<Template> newTemplate;           // what takes its place
  ObstacleAnimClipData triggerAnimClip;  // while it flies away
  // Of that flight, and of the hero's jump.
  float upSpeed = 15, flySpeed = 15, gravity = 15;
  float delay = 0;  // before the jump
  Ref<Object> bounceStart, bounceTarget;
  Ref<Object> openMechanism1, openMechanism2, openMechanism3, openMechanism4;  // springs
  int mechanismCount = 0;  // one bit for each spring that is there
  bool isBounceCameraMode = false;
  std::shared_ptr<BounceCameraEffectData> bounceCameraEffectData;
  std::vector<Ref<Object>> pickupTrigger;

  static const Record description;
};

// A step, and what it moves, shows or plays.
struct ObstacleStep : ObstacleMoreData {
  static const Record description;
};

// A part that plays a clip when its turn comes.
struct ObstacleChainLink : ObstacleMultiAnimData {
  static const Record description;
};
