// Lets the menus ask the game from the start on, before the first run.
#pragma once

#include "engine/scene/Component.h"

class ProjectControl final : public Component {
 public:
  static const Class description;

  void onCreated() override;
  void onFirstFrame() override;
};
