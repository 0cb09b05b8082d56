/*
 * Carries the damage of one shot to its target. `StartShoot` fixes target, place and damage, and
 * each late frame of a run then moves the bullet on until it arrives.
 */
#include "game/pets/PetBullet.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/run/control/Master.h"

const Class PetBullet::description =
    Class::of<PetBullet, Projectile>("PetBullet").field("speed", &PetBullet::speed);

void PetBullet::StartShoot(PetMaster& master, const PetTarget& target, int attack) {
  m_master = master;
  m_target = target;
  m_place = master.placeOf(target);
  m_attack = attack;
  fly();
}

// The place is renewed only while the target stands. After that the last one remains, and arriving
// there bursts the bullet without hurting anyone.
void PetBullet::onLateFrame() {
  constexpr float kArrived = 0.1f;
  GameState state = Master::GameState();
  if (hasHit() || (state != GameState::Running && state != GameState::LevelComplete)) return;
  bool isStanding = m_master && m_master->isStanding(m_target);
  if (isStanding) m_place = m_master->placeOf(m_target);
  object().setPosition(moveTowards(object().position(), m_place, speed * Clock::delta()));
  if (distance(object().position(), m_place) > kArrived) return;
  if (isStanding) m_master->hurt(m_target, m_attack);
  hit();
}
