#include "game/enemies/bullets/Projectile.h"

#include "core/toolkit/CommonTools.h"
#include "engine/scene/Class.h"

const Class Projectile::description =
    Class::of<Projectile>("Projectile")
        .field("normalParticle", &Projectile::normalParticle)
        .field("bombParticle", &Projectile::bombParticle)
        .field("bombTime", &Projectile::bombTime);

void Projectile::fly() {
  m_hasHit = false;
  CommonTools::SetSafeActive(bombParticle, false);
  CommonTools::SetSafeActive(normalParticle, true);
  if (normalParticle) CommonTools::PlayEffect(*normalParticle);
}

void Projectile::hit() {
  m_hasHit = true;
  CommonTools::SetSafeActive(normalParticle, false);
  CommonTools::SetSafeActive(bombParticle, true);
  PlayBombEffect();
}

Routine Projectile::PlayBombEffect() {
  if (bombParticle) CommonTools::PlayEffect(*bombParticle);
  co_await seconds(bombTime);
  leave();
}

void Projectile::leave() {
  object().destroy();
}
