// The goal of the level, and how far the player is.
#pragma once

#include "engine/scene/Component.h"

class GameRunTargetUI final : public Component {
 public:
  static const Class description;

  void SetTarget(float /*point*/) {}
  void RefreshLeftAsNPCDistance(float /*distance*/) {}
};
