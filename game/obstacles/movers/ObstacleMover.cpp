/*
 * Holds what the movers share: the rule that starts the owner, the trigger box for one of these
 * rules, and the carrying of the hero. Deserialize copies the rule from a record and, for an
 * obstacle, places the box. CarryHero copies the pose of the moved part to the hero and has to be
 * repeated after each step of it.
 */
#include "game/obstacles/movers/ObstacleMover.h"

#include "engine/base/Console.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Object.h"
#include "engine/scene/Project.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/control/PlayerControl.h"
#include "game/obstacles/movers/ActiveTrigger.h"
#include "game/run/schemes/ObstacleComponentFieldInfo.h"
#include "game/run/schemes/ObstacleContainerFieldInfo.h"

void ObstacleMover::Deserialize(const ObstacleComponentFieldInfo& info, Object& owner) {
  // The values are matched by position, so they must keep the order of the fields in
  // ObstacleActivation.
  activation = {info.activeType, info.activeDistance, info.openDistanceMode,
                info.activeTime, info.activeEnemyID,  info.enemyHpRate};
  PlaceTriggerBox(info, owner);
}

// It has its own box.
void ObstacleMover::Deserialize(const ObstacleContainerFieldInfo& info, Object& /*owner*/) {
  // The enemy's number and health share are left out here and fall back to 0.
  activation = {info.activeType, info.activeDistance, info.openDistanceMode, info.activeTime};
}

// The obstacle comes from a pool, and may have the box of an earlier place.
void ObstacleMover::PlaceTriggerBox(const ObstacleComponentFieldInfo& info, Object& owner) {
  // Switched off before any return, so an obstacle with another rule now keeps no live box.
  if (m_triggerTarget) m_triggerTarget->setActive(false);
  if (activation.activeType != ActiveType::触发器激活) return;
  if (!info.triggerTargetInfo) return Console::error("{} 没有激活触发器的范围", owner.path());
  if (!m_triggerTarget) {
    // Built once and used again at later places. It stays inactive until its place and size are
    // set, so it cannot be touched where it does not belong.
    m_triggerTarget = Object::createInactive("Trigger_Box", owner);
    m_triggerTarget->setLayer(Project::layer("Obstacle"));
    m_triggerTarget->add<BoxCollider>().setTrigger(true);
    m_triggerTarget->add<ActiveTrigger>();
  }
  info.triggerTargetInfo->place(*m_triggerTarget);
  BoxCollider& box = *m_triggerTarget->get<BoxCollider>();
  box.setCentre(info.triggerTargetInfo->center);
  box.setSize(info.triggerTargetInfo->size);
  m_triggerTarget->setActive(true);
}

bool ObstacleMover::CarryHero() const {
  Ref<PlayerControl> hero = PlayerControl::instance;
  if (!child || !hero || !hero->isAutoMove()) return false;
  // A blow may have thrown him up, and he comes down again.
  hero->trans->setPosition(child->position() + kUp * hero->playerAction->curHurtHeight);
  hero->trans->setRotation(child->rotation());
  return true;
}
