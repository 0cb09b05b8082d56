/*
 * Moves a thrown body under gravity for a set time, keeps a mark at its landing place and then
 * bursts it. A derived class calls arm() for the damage and launch() for the flight; onFrame does
 * the rest and calls land().
 */
#include "game/enemies/bullets/FallingProjectile.h"

#include "engine/base/Clock.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/Master.h"

const Class FallingProjectile::description =
    Class::of<FallingProjectile, Projectile>("FallingProjectile")
        .FIELDS(FallingProjectile, gravity, warnEffect);

void FallingProjectile::arm(HurtType hurtType, float damage) {
  m_hurtType = hurtType;
  m_damage = damage;
}

void FallingProjectile::launch(Vec3 speed, float seconds) {
  if (!isFinite(seconds)) seconds = 0;
  m_time = {seconds};
  m_speed = isFinite(speed) ? speed : Vec3(0);
  // The landing place follows from the whole flight: dropped without speed under gravity 4 for 2
  // seconds, it lies 4 / 2 * 4 = 8 below the start.
  warn(object().position() + m_speed * seconds - kUp * (gravity / 2 * seconds * seconds));
  fly();
}

void FallingProjectile::warn(Vec3 spot) {
  m_spot = spot;
  if (!warnEffect) return;
  warnEffect->setActive(true);
  warnEffect->setPosition(spot);
}

void FallingProjectile::land() {
  if (warnEffect) warnEffect->setActive(false);
  hit();
}

void FallingProjectile::onFrame() {
  if (hasHit() || Master::GameState() == GameState::Pause) return;
  if (!m_time.isOver()) {
    float step = m_time.step(Clock::delta());
    object().translate(m_speed * step - kUp * (gravity / 2 * step * step));
    m_speed.y -= gravity * step;
    // Set anew after each move, since a mark that hangs below the projectile would travel with it.
    if (warnEffect) warnEffect->setPosition(m_spot);
  }
  if (m_time.isOver()) land();
}

void FallingProjectile::onContactEnter(Collider& other) {
  if (other.object().hasTag("Player")) PlayerControl::instance->OnHurt(object(), m_hurtType, m_damage);
}
