// What a pet shoots at an enemy. It follows him, and bursts where he fell if he is gone by then.
#pragma once

#include "engine/math/Math.h"
#include "game/enemies/bullets/Projectile.h"
#include "game/pets/PetMaster.h"

class PetBullet final : public Projectile {
 public:
  static const Class description;

  float speed = 10;

  void StartShoot(PetMaster& master, const PetTarget& target, int attack);
  void onLateFrame() override;

 private:
  Ref<PetMaster> m_master;
  PetTarget m_target;
  Vec3 m_place{0};  // of the target
  int m_attack = 0;
};
