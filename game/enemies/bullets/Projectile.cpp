#include "game/enemies/bullets/Projectile.h"

#include "core/toolkit/CommonTools.h"
#include "engine/scene/Class.h"

const Class Projectile::description =
    Class::of<Projectile>("Projectile")
        .field("normalParticle", &Projectile::normalParticle)
        .field("bombParticle", &Projectile::bombParticle)
        .field("bombTime", &Projectile::bombTime);

namespace {

void swap(const Ref<Object>& old, const Ref<Object>& shown) {
  if (old) old->setActive(false);
  if (!shown) return;
  shown->setActive(true);
  CommonTools::PlayEffect(*shown);
}

}  // namespace

void Projectile::fly() {
  m_hasHit = false;
  swap(bombParticle, normalParticle);
}

void Projectile::hit() {
  m_hasHit = true;
  PlayBombEffect();
}

Routine Projectile::PlayBombEffect() {
  swap(normalParticle, bombParticle);
  co_await seconds(bombTime);
  leave();
}

void Projectile::leave() {
  object().destroy();
}
