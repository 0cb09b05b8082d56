/*
 * Gives the graph actions of enemies their common tools: the figure, its target, the signed way to
 * it, and the playing of a clip. Clip actions call findClip() first, since playClip() and
 * playClipAnew() need the player that it stores.
 */
#include "game/enemies/actions/EnemyAction.h"

#include "game/enemies/figures/Enemy.h"
#include "game/hero/control/PlayerControl.h"
#include "game/skills/SkillHelper.h"

const ActionClass EnemyAction::description = ActionClass::of<EnemyAction>("EnemyAction");
const ActionClass EnemyClipAction::description =
    ActionClass::of<EnemyClipAction, EnemyAction>("EnemyClipAction")
        .FIELDS(EnemyClipAction, gameObject, animName, finishEvent);

void EnemyAction::onPrepare() {
  m_enemy = owner().get<Enemy>();
}

Enemy& EnemyAction::enemy() const {
  return *m_enemy;
}

Ref<Object> EnemyAction::target() {
  return PlayerControl::instance ? PlayerControl::instance->GetTargetTrans() : nullptr;
}

float EnemyAction::wayTo(const Object& other) const {
  float way = other.position().z - owner().position().z;
  // An enemy at z = 10 that looks left has someone at z = 7 at a way of 3, not -3.
  return SkillHelper::isLeft(owner()) ? -way : way;
}

void EnemyAction::face(const Ref<Object>& other) {
  if (other) SkillHelper::LookAtVector3(owner(), other->position());
}

bool EnemyClipAction::findClip() {
  // The player is looked up once and kept, but the clip is fetched at each call, as animName is
  // bound and may differ.
  if (!m_player && gameObject) m_player = gameObject->getBelow<ClipPlayer>();
  m_clip = m_player ? m_player->state(animName) : ClipState();
  if (m_clip) return true;
  raise(finishEvent);
  finish();
  return false;
}

void EnemyClipAction::playClip() {
  player().play(animName);
  if (auto figure = owner().get<Enemy>(); figure && figure->IsEntering())
    player().sample();  // or one that falls from the sky would stand on the road for a moment
}
void EnemyClipAction::playClipAnew() {
  player().stop();
  playClip();
}
