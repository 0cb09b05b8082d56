// Shows how many foes the hero has beaten, and whether that is a new record.
#pragma once

#include "app/arena/panels/PopUp.h"
#include "engine/ui/Text.h"

class EndPanel : public PopUp {
 public:
  static const Class description;

  Ref<Text> score, record;

  void show(int beaten);
};
