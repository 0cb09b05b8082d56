/*
 * Handles the life of a shot: shoot() takes a used one of the same kind or copies the template,
 * fly() and hit() switch its effects, and leave() puts it back for the next shot.
 */
#include "game/enemies/bullets/Projectile.h"

#include "core/pools/ObjectPool.h"
#include "core/toolkit/CommonTools.h"
#include "engine/base/Global.h"
#include "engine/scene/Class.h"

const Class Projectile::description =
    Class::of<Projectile>("Projectile").FIELDS(Projectile, normalParticle, bombParticle, bombTime);

namespace {

Global<ObjectPool<Asset<Template>>> gone;

// Answers how long the new effect takes.
float swap(const Ref<Object>& old, const Ref<Object>& shown) {
  if (old) old->setActive(false);
  if (!shown) return 0;
  shown->setActive(true);
  return CommonTools::PlayEffect(*shown);
}

}  // namespace

Object& Projectile::shoot(const Asset<Template>& kind, Vec3 from, const Quat& rotation) {
  Ref<Object> shot = gone->take(kind);
  if (!shot) {
    // Copied inactive, so that kind, place and rotation are set before it is switched on.
    shot = kind->copyInactive();
    shot->get<Projectile>()->m_kind = kind;
  }
  shot->setPosition(from);
  shot->setRotation(rotation);
  shot->setActive(true);
  return *shot;
}

void Projectile::fly() {
  // A shot that serves again still carries the hit of its last flight.
  m_hasHit = false;
  swap(bombParticle, normalParticle);
}

void Projectile::hit() {
  m_hasHit = true;
  PlayBombEffect();
}

Routine Projectile::PlayBombEffect() {
  float duration = swap(normalParticle, bombParticle);
  // A bombTime of 0 is a real choice and does not wait for the effect; only negative values do.
  co_await seconds(bombTime < 0 ? duration : bombTime);
  leave();
}

void Projectile::leave() {
  m_kind ? gone->giveBack(m_kind, object()) : object().destroy();
}
