/*
 * Starts the parent obstacle on contact with the player, once for each time the box is enabled.
 */
#include "game/obstacles/movers/ActiveTrigger.h"

#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/run/roads/GroundManager.h"

const Class ActiveTrigger::description = Class::of<ActiveTrigger>("ActiveTrigger");

void ActiveTrigger::onEnabled() {
  object().get<Collider>()->setEnabled(true);
}

// He may stand in it already when the wave begins.
void ActiveTrigger::onContactEnter(Collider& other) {
  if (!other.object().hasTag("Player")) return;
  ObstacleComponent& obstacle = *object().parent()->get<ObstacleComponent>();
  // A fieldID below 1 means no field, so there is no wave to wait for.
  bool isItsTurn = obstacle.fieldID < 1 ||
                   GroundManager::instance->IsCurEnemyField(obstacle.fieldID, obstacle.enemyContainerID);
  if (!isItsTurn) return;
  // Switched off only on success; until then onContactStay keeps asking.
  object().get<Collider>()->setEnabled(false);
  obstacle.ActiveTriggerResult();
}
