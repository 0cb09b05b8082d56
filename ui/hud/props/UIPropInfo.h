// Something that helps the hero in this run for a video.
#pragma once

#include "engine/base/Record.h"
#include "engine/scene/Object.h"

enum class UIPropType { 血量, 攻击, 防御 };  // health, attack, defence; players read these words
const Names& names(UIPropType);

struct UIPropInfo {
  Ref<Object> button;
  UIPropType type = UIPropType::血量;
  float duration = 0;   // seconds
  int num = 0;          // percents
  bool isUsed = false;  // in this run

  static const Record description;
};
