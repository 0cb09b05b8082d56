// Flies over the road, drops its shells one after the other, and is gone.
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "game/enemies/traps/TrapBase.h"
#include "game/enemies/traps/TrapBombShell.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/loading/SpawnManager.h"
#include "ui/audio/MusicManager.h"

class TrapPlaneDropBomb final : public TrapBase {
 public:
  static const Class description;

  Ref<Object> dropPoint;
  Asset<Template> bomb;

 protected:
  void Init() override;
  void OnUpdate() override;

 private:
  void drop(float dropTime);

  Vec3 m_originalPos{0};  // of the point from which it drops them
  float m_curTime = 0;
  std::size_t m_bombIndex = 0;  // the next one
};

const Class TrapPlaneDropBomb::description =
    Class::of<TrapPlaneDropBomb, TrapBase>("TrapPlaneDropBomb").FIELDS(TrapPlaneDropBomb, dropPoint, bomb);

void TrapPlaneDropBomb::Init() {
  m_originalPos = dropPoint->position();
  m_curTime = 0;
  m_bombIndex = 0;
}

void TrapPlaneDropBomb::OnUpdate() {
  if (m_curTime >= data().totalTime) return SpawnManager::instance->PutbackSpawnObject(object());
  m_curTime += Clock::delta();
  object().translate(object().forward() * (data().speed * Clock::delta()));
  for (; m_bombIndex < data().dropTimes.size() && m_curTime >= data().dropTimes[m_bombIndex]; ++m_bombIndex)
    drop(data().dropTimes[m_bombIndex]);
}

// Where it was at that time. The shell has fallen since then.
void TrapPlaneDropBomb::drop(float dropTime) {
  Vec3 place = m_originalPos + object().forward() * (data().speed * dropTime);
  float height = place.y - PlayerControl::instance->trans->position().y;
  Projectile::shoot(bomb, place)
      .get<TrapBombShell>()
      ->Init(float(data().attack), height, m_curTime - dropTime, hurtType);
  if (MusicManager::instance) MusicManager::PlayTrapAudio(MusicManager::Trap::Bomb);
}
