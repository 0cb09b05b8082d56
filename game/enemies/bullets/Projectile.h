// Something that flies. It shows one effect on its way and another one where it hits, and then it is gone. One that is gone
// serves again.
//
//   Projectile::shoot(bullet, muzzle->position()).get<EnemyBullet>()->Init(target, damage);
#pragma once

#include "engine/base/Routine.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"

class Projectile : public Component {
 public:
  static const Class description;
  static Object& shoot(const Asset<Template>& kind, Vec3 from, const Quat& rotation = {});

  Ref<Object> normalParticle, bombParticle;  // on its way, and where it hits
  float bombTime = -1;  // seconds from the hit until it is gone; below 0: as long as the effect takes

 protected:
  void fly();  // shows the effect of its way from the start
  void hit();
  bool hasHit() const { return m_hasHit; }
  virtual void leave();  // it is no longer needed

 private:
  Routine PlayBombEffect();

  Asset<Template> m_kind;  // none for one that was not shot
  bool m_hasHit = false;
};
