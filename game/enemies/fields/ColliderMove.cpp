/*
 * Carries a hurting collider through delay, flight and rest, all measured by one clock that
 * onEnabled sets back. Touching the player is passed to the enemy above it, which deals the
 * damage.
 */
#include "game/enemies/fields/ColliderMove.h"

#include "engine/base/Clock.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"
#include "game/enemies/figures/Enemy.h"
#include "game/hero/control/PlayerControl.h"

const Class ColliderMove::description =
    Class::of<ColliderMove>("ColliderMove").FIELDS(ColliderMove, effect, delay, moveTime, endTime, moveSpeed);

void ColliderMove::onEnabled() {
  if (!m_collider) m_collider = object().get<Collider>();
  object().setLocalPosition(Vec3(0));
  m_showEffect = true;
  m_curTime = 0;
  // Without a delay the first branch of onFrame is never taken, so the collider must be on from
  // here.
  m_collider->setEnabled(delay <= 0);
}

void ColliderMove::onFrame() {
  if (!m_showEffect) return;
  float before = m_curTime, arrival = delay + moveTime;
  m_curTime += Clock::delta();
  if (before < delay) {
    if (m_curTime >= delay) m_collider->setEnabled(true);
  } else if (before < arrival) {
    // The last step is cut at the arrival: with arrival at 1.5, a frame of 0.2 that begins at 1.4
    // moves it for 0.1 only.
    float time = std::min(Clock::delta(), arrival - before);
    object().setPosition(object().position() + object().forward() * moveSpeed * time);
  } else if (before >= arrival + endTime) {
    m_showEffect = false;
    m_collider->setEnabled(false);
    if (effect) effect->setActive(false);
  }
}

void ColliderMove::onContactEnter(Collider& other) {
  if (!other.object().hasTag("Player")) return;
  if (Ref<Enemy> enemy = object().getAbove<Enemy>()) enemy->AttackPlayer(HurtType::普通受伤);
}
