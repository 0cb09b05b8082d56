// What a pet shoots at an enemy. It follows him, and bursts where he fell if he is gone by then.
#pragma once

#include "engine/math/Math.h"
#include "game/enemies/bullets/Projectile.h"

class EnemyBase;

class PetBullet final : public Projectile {
 public:
  static const Class description;

  float speed = 10;

  void StartShoot(EnemyBase& enemy, const Ref<Object>& enemyTarget, int attack);
  void onLateFrame() override;

 private:
  Ref<EnemyBase> m_enemy;
  Ref<Object> m_enemyTarget;
  Vec3 m_target{0};
  int m_attack = 0;
};
