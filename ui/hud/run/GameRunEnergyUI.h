// The energy that killed enemies leave for the hero's last skill. The HUD does not show it yet, so nothing is collected.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class GameRunEnergyUI final : public Component {
 public:
  static const Class description;

  void init(bool /*refreshData*/) {}  // true: empty, too
  void AddEnergyPoint(int /*minCount*/, int /*maxCount*/, Vec3 /*position*/) {}
  void Hide() {}
};
