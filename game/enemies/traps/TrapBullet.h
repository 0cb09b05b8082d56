// Flies in an arc and comes down at the hero's height.
#pragma once

#include "game/enemies/bullets/FallingProjectile.h"

class TrapBullet final : public FallingProjectile {
 public:
  static const Class description;

  float startSpeed = 0;  // upward

  void Init(float offset, float attack, HurtType hurtType);  // `offset` is its way along the road

 private:
  float flightTime(float height) const;
};
