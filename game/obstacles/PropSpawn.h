// A prop on the road, such as a weapon that the hero may try.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class PropSpawn : public Component {
 public:
  static const Class description;

  void Init(Vec3 /*target*/) {}
  void SetWeaponId(int /*weaponId*/) {}
};
