// A coin, diamond, stone or fruit that the hero can collect.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class PickupSpawn : public Component {
 public:
  static const Class description;

  int spawnID = 0;  // its number in the pool, counted from 1

  // Its jump, with the values of its template or with those of a reward box. To be called before `Init`.
  void InitLostItemAttribute() {}
  void InitRewardItemAttribute(float /*minHeight*/, float /*maxHeight*/, float /*gravity*/) {}

  void Init(Vec3 /*target*/, float /*angle*/) {}  // throws it to a point beside the hero's lane
  void AutoPickup(float /*delay*/) {}             // collects it after so many seconds
  void DestroySelf(bool /*showUI*/) {}            // collects it now
};
