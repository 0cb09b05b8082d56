/*
 * Puts a trap under this object once per activation and gives it back on request. A placement
 * without a trigger box watches the hero's distance each frame, while one with a box waits for his
 * contact. Both ways end in CreateTrap(), which hands the placement on to the trap. Serialize()
 * and Deserialize() carry the same placement between the record and the scene.
 */
#include "game/enemies/traps/TrapControl.h"

#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"
#include "engine/scene/Project.h"
#include "game/enemies/traps/TrapBase.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/schemes/TriggerBox.h"

const Class TrapControl::description =
    Class::of<TrapControl>("TrapControl").field("data", &TrapControl::data);

void TrapControl::onLateFrame() {
  if (m_isSpent || data.hasTrigger() || !PlayerControl::instance) return;
  float ahead = object().position().z - PlayerControl::instance->trans->position().z;
  // A hero who is already past the place gives a negative distance and sets the trap off too.
  if (ahead <= data.activeDis) CreateTrap();
}

void TrapControl::onContactEnter(Collider& other) {
  if (!m_isSpent && other.object().hasTag("Player")) CreateTrap();
}

void TrapControl::CreateTrap() {
  // Set before the spawn, so that a spawn that yields nothing is not tried again each frame.
  m_isSpent = true;
  m_trap = SpawnManager::instance->GetSpawnObject(SpawnType::陷阱, data.trapId);
  if (!m_trap) return;
  m_trap->setParent(object());
  m_trap->setLocalPosition({0, 0, 0});
  m_trap->setLocalRotation(Quat::none());
  m_trap->setLocalScale({1, 1, 1});
  m_trap->setActive(true);
  m_trap->get<TrapBase>()->InitData(data);
}

// A plane has gone back by itself, and may stand elsewhere by now.
void TrapControl::PutbackTrap() {
  if (m_trap && m_trap->parent() == &object()) SpawnManager::instance->PutbackSpawnObject(m_trap);
  m_trap = nullptr;
}

TrapControlData TrapControl::Serialize() const {
  // Place and box are read back from the scene, since they may have changed there after loading;
  // the rest comes from data.
  TrapControlData record = data;
  record.readPlaceOf(object());
  if (data.hasTrigger()) TriggerBox::read(object(), record.colliderCenter, record.colliderSize);
  return record;
}

void TrapControl::Deserialize(const TrapControlData& record) {
  data = record;
  if (data.hasTrigger()) return TriggerBox::place(object(), record, data.colliderCenter, data.colliderSize);
  record.place(object());
  object().setLayer(Project::layer("Obstacle"));
}
