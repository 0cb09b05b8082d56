// An item and a number of it: a price, or what the player has.
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

class DaiBiInfo final : public Component {
 public:
  static const Class description;

  Ref<Text> daibi_num;
  Ref<Image> daibi_sprite;

  void show(int item, int number);
  void showOwned(int item);
};
