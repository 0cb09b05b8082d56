// The widgets of one line in a list of rewards.
#pragma once

#include "engine/base/Record.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

struct LevelDropItemUI {
  Ref<Object> rlContent;
  Ref<Image> spLogo;
  Ref<Text> labNums;

  static const Record description;
};
