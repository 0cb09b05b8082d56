// One thing that the player gets, and how many.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

class LevelRewardItemUI final : public Component {
 public:
  static const Class description;

  Ref<Image> spLogo;
  Ref<Text> labNums;
  bool autoFitPicture = true;  // the picture has its natural size

  void Show(const std::string& spriteName, int nums, Vec3 pos);
};
