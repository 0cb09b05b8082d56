/*
 * Carries out the course that knocks share. After begin has cleared the state and throwUp has
 * planned an arc, each frame flies while m_time runs, falls if curHeight is still above 0, and
 * otherwise waits for the clip and ends. Steps change curHeight and the position by the same
 * amount, and must go on doing so, since the ground is known only as curHeight 0.
 */
#include "game/enemies/actions/hurt/KnockAction.h"

#include "engine/base/Clock.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/control/PlayerControl.h"

const ActionClass KnockAction::description =
    ActionClass::of<KnockAction, EnemyClipAction>("KnockAction")
        .FIELDS(KnockAction, curHeight, height, forward, isAbsorb, isRoll, checkAnimPlaying, rollEvent);

void KnockAction::begin() {
  clip().setSpeed(1);
  playClipAnew();
  // throwUp sets only the total, so the time passed has to be cleared here.
  m_time = {};
  m_rise = 0;
  m_isFalling = false;
  m_isRolling = isRoll && rollEvent;
  m_direction = PlayerControl::instance->GetRelativeForwardDirect(owner());
  forward.set(m_direction);
}

bool KnockAction::isPulledIn() const {
  return isAbsorb && (EnemyManager::instance->isAbsorbCenter || curHeight == 0.0f);
}

void KnockAction::throwUp(float height, float gravity) {
  m_gravity = gravity > 0 ? gravity : kUsualGravity;
  // A peak below the present height would put a negative number under the second root.
  height = std::max<float>(height, curHeight);
  m_time.total = std::sqrt(2 * height / m_gravity) + std::sqrt(2 * (height - curHeight) / m_gravity);
  // The speed that brings it to the ground just when the time is over: from the ground to 10 with
  // gravity 20 takes 1 + 1 seconds, and the speed is 10 * 2 - 0 = 20.
  m_rise = m_time.total > 0 ? m_gravity / 2 * m_time.total - curHeight / m_time.total : 0;
}

void KnockAction::onFrame() {
  if (isPulledIn()) return;
  float seconds = Clock::delta();
  if (!m_time.isOver())
    fly(seconds);
  else if (curHeight > 0)
    fall(seconds);
  else
    end();
}

void KnockAction::rise(float seconds) {
  float way = seconds * m_rise - m_gravity / 2 * seconds * seconds;
  m_rise -= m_gravity * seconds;
  if (m_time.isOver() || curHeight + way < 0) return land();
  curHeight.set(curHeight + way);
  move(kUp * way);
}

void KnockAction::land() {
  m_time.passed = m_time.total;
  move(-kUp * curHeight.get());
  curHeight.set(0);
}

// Something has lifted it meanwhile.
void KnockAction::fall(float seconds) {
  // The first step of a fall drops the speed left from the arc, so it starts from rest.
  if (!std::exchange(m_isFalling, true)) m_rise = 0;
  float way = std::min<float>(curHeight, -m_rise * seconds + m_gravity / 2 * seconds * seconds);
  m_rise -= m_gravity * seconds;
  curHeight.set(curHeight - way);
  move(-kUp * way);
}

void KnockAction::end() {
  if (checkAnimPlaying && !isClipOver()) return;
  if (m_isRolling) return raise(rollEvent);
  isRoll.set(false);
  raise(finishEvent);
}
