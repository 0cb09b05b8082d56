// Turns keys and touches into orders for the hero. While it is disabled, the hero stands still.
#pragma once

#include "engine/scene/Component.h"

class Hero;
class WalkPad;

class HeroControls : public Component {
 public:
  static const Class description;

  Ref<Hero> hero;
  Ref<WalkPad> pad;

  void onFrame() override;
  void onDisabled() override;
};
