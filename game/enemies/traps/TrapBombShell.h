// Falls straight down until it is as low as the hero.
#pragma once

#include "game/enemies/bullets/FallingProjectile.h"

class TrapBombShell final : public FallingProjectile {
 public:
  static const Class description;

  // It has been falling for `deltaTime` seconds.
  void Init(float attack, float height, float deltaTime, HurtType hurtType);
};
