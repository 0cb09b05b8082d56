/*
 * Sorts the time of a run into fighting, quiet and the rest, and measures the walks on which
 * nothing happens. watch adds one frame per call, so it must be called once in each. m_walk is the
 * walk under way; an enemy, a thing nearby or a loss of control resets it, while longest keeps the
 * best so far.
 */
#include "app/players/Pace.h"

#include "engine/base/Clock.h"
#include "engine/scene/Scene.h"
#include "game/enemies/fields/EnemyField.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/enemies/traps/TrapBase.h"
#include "game/hero/control/PlayerControl.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/offers/PropSpawn.h"
#include "game/pickups/PickupSpawn.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "game/run/roads/Ground.h"
#include "game/run/roads/GroundManager.h"

namespace {

constexpr float kNear = 3;      // half a second of his way
constexpr float kNearTrap = 7;  // from there he waits until it is away
constexpr float kLongWalk = 3;  // seconds

float wayTo(const Object& thing) {
  return std::abs(thing.position().z - PlayerControl::instance->trans->position().z);
}

bool isEnemySeen() {
  // A boss on the field counts as seen however far away he is. Other enemies must be alive and
  // closer than screenOffset.
  const Ref<EnemyField>& field = GroundManager::instance->curEnemyField;
  if (field && field->HasBoss()) return true;
  return std::ranges::any_of(EnemyManager::instance->enemyList, [](const Ref<EnemyBase>& enemy) {
    return enemy && !enemy->IsDeadState() && wayTo(enemy->object()) < GroundManager::instance->screenOffset;
  });
}

// The general case for isNear. Obstacles match the overload below exactly, so those without an
// effect or already triggered are passed over.
bool isOfInterest(const Component&) {
  return true;
}
bool isOfInterest(const ObstacleComponent& obstacle) {
  return obstacle.triggerResult != TriggerResult::无 && !obstacle.isTriggered;
}

template <class Thing>
bool isNear(float distance) {
  return std::ranges::any_of(Scene::getAll<Thing>(), [distance](const Ref<Thing>& thing) {
    return isOfInterest(*thing) && wayTo(thing->object()) < distance;
  });
}

// On a ride, in a jump or while he looks at something he is not walking. Between two roads he is.
bool isWalking() {
  const HeroLead& lead = PlayerControl::instance->lead;
  return !lead.isTaken() || lead.isTakenBy(Leader::NextRoad);
}

bool isAnythingNear() {
  return isNear<PickupSpawn>(kNear) || isNear<PropSpawn>(kNear) || isNear<ObstacleComponent>(kNear) ||
         isNear<TrapBase>(kNearTrap);
}

}  // namespace

void Pace::watch() {
  if (!Master::IsGameRun() || !PlayerControl::instance || !GroundManager::instance->curGround) return;
  if (LevelModelManager::instance->isLevelFinish) return;
  m_time += Clock::delta();
  bool isFighting = isEnemySeen();
  if (isFighting) m_fighting += Clock::delta();
  if (isFighting || !isWalking() || isAnythingNear()) {
    m_walk = {};
    return;
  }
  const GroundManager& road = *GroundManager::instance;
  // Zero seconds mark a new walk. If he stands at 130 and the road starts at 100, its place is 30.
  if (m_walk.seconds == 0) {
    float start = road.curGround->start->position().z;
    m_walk = {.road = road.roadIndex, .place = PlayerControl::instance->trans->position().z - start};
  }
  // Compared before and after the addition, so a walk counts once, in the frame that takes it past
  // three seconds, as from 2.99 to 3.01.
  bool wasShort = m_walk.seconds <= kLongWalk;
  m_quiet += Clock::delta();
  m_walk.seconds += Clock::delta();
  longWalks += wasShort && m_walk.seconds > kLongWalk;
  // Copied while the walk still goes on, so one that lasts to the end of the level is included.
  if (m_walk.seconds > longest.seconds) longest = m_walk;
}
