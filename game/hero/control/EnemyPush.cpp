/*
 * Lets an enemy catch the hero at a push point and move him along the road. begin arms the push,
 * update pins the hero when the point reaches him and then sets his z on each call, and end frees
 * him and deals the damage. The state goes from None to Armed to Pinned, and each way out leads
 * through letGo back to None.
 */
#include "game/hero/control/EnemyPush.h"

#include "game/enemies/figures/Enemy.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/PlayerEffect.h"
#include "game/skills/SkillManage.h"

namespace {

constexpr float kPassed = 2;  // metres; whoever was in the air or in a skill until then has escaped

}  // namespace

void EnemyPush::begin(Enemy& enemy, const Ref<Object>& pushPoint, float range) {
  if (m_state != State::None || Healthy::instance->HealthyValue() < 1) return;
  m_enemy = enemy;
  m_pushPoint = pushPoint;
  m_offset = 0;
  float distance = distanceBefore(pushPoint->position());
  if (distance < -range) return;
  m_state = State::Armed;
  // A hero already 0.5 metres behind the push point gives an offset of -0.5, so the point moves
  // back to him and he does not jump when pinned. One who is 3 metres in front gives 0 and is
  // caught when the point arrives.
  m_offset = std::min(distance, 0.f);
  enemy.SetPushEnemyData(std::abs(point().z - enemy.object().position().z) + m_hero.sideOffset, true);
}

Vec3 EnemyPush::point() const {
  return m_pushPoint->position() + m_enemy->GetForwardDirect() * m_offset;
}

// Positive while the hero is in front of the point, as the enemy looks, and negative once it has
// passed him.
float EnemyPush::distanceBefore(Vec3 point) const {
  return dot(m_enemy->GetForwardDirect(), m_hero.object().position() - point);
}

void EnemyPush::update() {
  if (m_state == State::None) return;
  if (!m_enemy || !m_pushPoint) return release();
  float before = distanceBefore(point());
  // This must come before pinning: a hero who lands 2.5 metres behind the point has escaped.
  if (m_state == State::Armed && before < -kPassed) return letGo();
  if (m_state == State::Armed && before <= 0 && m_hero.IsOnRoad() && !SkillManage::isSkill()) pin();
  if (m_state != State::Pinned) return;
  Vec3 place = m_hero.object().position();
  // Only z follows the enemy; x and y stay the hero's own.
  m_hero.object().setPosition({place.x, place.y, point().z});
}

// Whoever is in the air is caught when he lands, and whoever casts a skill when it is over.
void EnemyPush::pin() {
  // If the lead is refused, the push stays Armed and the next update tries again.
  if (!m_hero.lead.take(Leader::Ram, m_hero, [this] { letGo(); })) return;
  m_state = State::Pinned;
  m_hero.playerAction->SetState(ActionState::Push);
  if (PlayerEffect::instance) PlayerEffect::instance->ShowPushEffect();
}

void EnemyPush::end(Enemy& enemy, HurtType type, float damage) {
  // The enemy's own push data is cleared even when this push belongs to another enemy or is over.
  enemy.SetPushEnemyData(0, false);
  if (m_state == State::None || m_enemy.get() != &enemy) return;
  // Read this before release, which sets the state to None. A hero who was never pinned takes no
  // damage.
  bool wasPinned = isPinned();
  release();
  if (wasPinned && damage > 0) m_hero.OnHurt(enemy.object(), type, damage);
}

void EnemyPush::release() {
  // The action is reset only if the lead was really given back, so a push that was merely armed
  // does not disturb what the hero is doing.
  if (m_hero.lead.giveBack(Leader::Ram, m_hero)) m_hero.playerAction->SetState(ActionState::None);
  letGo();
}

void EnemyPush::letGo() {
  bool wasPinned = std::exchange(m_state, State::None) == State::Pinned;
  if (m_enemy) m_enemy->SetPushEnemyData(0, false);
  if (wasPinned && PlayerEffect::instance) PlayerEffect::instance->StopPushEffect();
}
