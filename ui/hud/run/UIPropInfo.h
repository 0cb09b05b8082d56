// Something that helps the hero in this run for a video.
#pragma once

#include "engine/base/Ref.h"

class Object;

enum class UIPropType { 血量, 攻击, 防御 };

struct UIPropInfo {
  Ref<Object> button;
  UIPropType type = UIPropType::血量;
  float duration = 0;  // seconds
  int num = 0;         // percents
  bool isUsed = false;
};
