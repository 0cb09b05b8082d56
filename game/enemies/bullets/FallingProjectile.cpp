#include "game/enemies/bullets/FallingProjectile.h"

#include "engine/base/Clock.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/Master.h"

const Class FallingProjectile::description =
    Class::of<FallingProjectile, Projectile>("FallingProjectile")
        .field("gravity", &FallingProjectile::gravity);

void FallingProjectile::arm(HurtType hurtType, float damage) {
  m_hurtType = hurtType;
  m_damage = damage;
}

void FallingProjectile::launch(Vec3 speed, float seconds) {
  m_time = {isFinite(seconds) ? seconds : 0};
  m_speed = isFinite(speed) ? speed : Vec3(0);
  fly();
}

void FallingProjectile::onFrame() {
  if (hasHit() || Master::GameState() == GameState::Pause) return;
  if (!m_time.isOver()) {
    float step = m_time.step(Clock::delta());
    object().translate(m_speed * step - kUp * (gravity / 2 * step * step));
    m_speed.y -= gravity * step;
  }
  if (m_time.isOver()) land();
}

void FallingProjectile::onContactEnter(Collider& other) {
  if (other.object().hasTag("Player")) PlayerControl::instance->OnHurt(object(), m_hurtType, m_damage);
}
