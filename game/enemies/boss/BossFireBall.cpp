/*
 * Hangs a ball above its mark, lets it fall after `delay`, and reports its end. Init() has to come
 * first, as it sets the height, the callback and the waiting state that onFrame() works through.
 * DestroySelf() tells the owner before the ball goes.
 */
#include "game/enemies/boss/BossFireBall.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/Master.h"
#include "ui/audio/MusicManager.h"

const Class BossFireBall::description =
    Class::of<BossFireBall, FallingProjectile>("BossFireBall").field("delay", &BossFireBall::delay);

void BossFireBall::Init(float height, int damage, const RemoveBossFireBall& removeFireBallEvt) {
  m_height = height;
  m_removeFireBallEvt = removeFireBallEvt;
  m_curDelay = 0;
  m_isFalling = false;
  gravity = std::abs(gravity);
  arm(HurtType::普通受伤, float(damage));
  if (normalParticle) normalParticle->setActive(false);
  if (bombParticle) bombParticle->setActive(false);
  Vec3 spot = object().position();
  object().translate(kUp * height);  // its volume must not wait where the hero walks
  warn(spot);
  if (delay <= 0) drop();
}

void BossFireBall::drop() {
  m_isFalling = true;
  // The time of a fall from rest: a height of 20 with a gravity of 10 gives 2 seconds.
  launch(Vec3(0), std::sqrt(2 * m_height / gravity));
}

void BossFireBall::onFrame() {
  if (m_isFalling) {
    FallingProjectile::onFrame();
  } else if (Master::GameState() != GameState::Pause) {
    m_curDelay += Clock::delta();
    if (m_curDelay >= delay) drop();
  }
}

void BossFireBall::land() {
  if (!bombParticle) return DestroySelf();
  FallingProjectile::land();
  if (MusicManager::instance) MusicManager::PlayFireBall(MusicManager::FireBall::Bomb, 0);
}

void BossFireBall::DestroySelf() {
  m_removeFireBallEvt(object());
  // Named with its class, because the virtual leave() would lead back here without end.
  Projectile::leave();
}
