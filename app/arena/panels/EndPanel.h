// Tells how far the hero has got, and whether that was farther than ever before.
#pragma once

#include "app/arena/panels/PopUp.h"
#include "engine/ui/Text.h"

class EndPanel : public PopUp {
 public:
  static const Class description;

  Ref<Text> score, record;

  void show(int beaten);
};
