/*
 * Carries the place, health and defence of a protected person between the level data and the
 * scene. `OnCreate` passes the two numbers on as they are then, so `Deserialize` has to come
 * before it for loaded values to count.
 */
#include "game/run/control/ProtectedNpcControl.h"

#include "engine/scene/Class.h"
#include "game/run/control/LevelModelManager.h"
#include "leveldata/records/EnemyData.h"

const Class ProtectedNpcControl::description =
    Class::of<ProtectedNpcControl>("ProtectedNpcControl").FIELDS(ProtectedNpcControl, hp, defend);

void ProtectedNpcControl::OnCreate() {
  LevelModelManager::instance->OnCreateProtectedNpc(object(), hp, defend);
}

ProtectedNpcControlData ProtectedNpcControl::Serialize() const {
  ProtectedNpcControlData data;
  data.readPlaceOf(object());
  data.hp = hp;
  data.defend = defend;
  return data;
}

void ProtectedNpcControl::Deserialize(const ProtectedNpcControlData& data) {
  data.place(object());
  hp = data.hp;
  defend = data.defend;
}
