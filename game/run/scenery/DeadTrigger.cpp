#include "game/run/scenery/DeadTrigger.h"

#include "core/events/GameEventDispatcher.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"
#include "game/hero/control/CharacterEvents.h"

const Class DeadTrigger::description =
    Class::of<DeadTrigger>("DeadTrigger").field("resurrectPosition", &DeadTrigger::resurrectPosition);

Vec3 DeadTrigger::GetResurrectPosition() const {
  return object().position() + object().rotation() * resurrectPosition;
}

void DeadTrigger::onContactEnter(Collider& other) {
  if (other.object().hasTag("Player"))
    GameEventDispatcher::dispatcherEvent(*this, CharacterGetDeathEvent(DeathType::掉落死亡));
}
