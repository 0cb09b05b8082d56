// A tower that shoots at the hero as long as the player can see it.
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "game/enemies/traps/TrapBase.h"
#include "game/enemies/traps/TrapBullet.h"
#include "ui/audio/MusicManager.h"

class TrapStaticShoot final : public TrapBase {
 public:
  static const Class description;

  Asset<Template> bullet;
  Ref<Object> shootPoint;
  float shootOffset = 0;  // how far a bullet flies along the road; below 0 to the left

 protected:
  void Init() override { m_curTime = 0; }
  void OnUpdate() override;

 private:
  void shoot();
  float m_curTime = 0;
};

const Class TrapStaticShoot::description =
    Class::of<TrapStaticShoot, TrapBase>("TrapStaticShoot")
        .FIELDS(TrapStaticShoot, bullet, shootPoint, shootOffset);

void TrapStaticShoot::OnUpdate() {
  if (!CheckTrapVisibleInCamera()) return;
  m_curTime += Clock::delta();
  if (m_curTime < data().interval) return;
  m_curTime = 0;
  if (bullet) shoot();
}

void TrapStaticShoot::shoot() {
  Projectile::shoot(bullet, shootPoint->position())
      .get<TrapBullet>()
      ->Init(shootOffset, float(data().attack), hurtType);
  if (MusicManager::instance) MusicManager::PlayTrapAudio(MusicManager::Trap::GunTower);
}
