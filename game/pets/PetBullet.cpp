#include "game/pets/PetBullet.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/enemies/figures/EnemyBase.h"
#include "game/run/control/Master.h"

const Class PetBullet::description =
    Class::of<PetBullet, Projectile>("PetBullet").field("speed", &PetBullet::speed);

void PetBullet::StartShoot(EnemyBase& enemy, const Ref<Object>& enemyTarget, int attack) {
  m_enemy = enemy;
  m_enemyTarget = enemyTarget;
  m_target = enemy.GetShootPosition(enemyTarget);
  m_attack = attack;
  fly();
}

void PetBullet::onLateFrame() {
  constexpr float kArrived = 0.1f;
  GameState state = Master::GameState();
  if (hasHit() || (state != GameState::Running && state != GameState::LevelComplete)) return;
  bool isAlive = m_enemy && m_enemyTarget && m_enemy->object().isActive() && !m_enemy->CheckDead();
  if (isAlive) m_target = m_enemy->GetShootPosition(m_enemyTarget);
  object().setPosition(moveTowards(object().position(), m_target, speed * Clock::delta()));
  if (distance(object().position(), m_target) > kArrived) return;
  if (isAlive) m_enemy->OnHurtBullet(m_enemyTarget, m_attack);
  hit();
}
