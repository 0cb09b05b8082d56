/*
 * Counts down to the return of a pooled object, then detaches it from whatever held it, switches
 * it off and tells whoever asked. The countdown and the object's clips both follow the state of
 * the skill that uses it.
 */
#include "game/skills/PoorHelper.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/scene/Class.h"
#include "game/skills/PoorManage.h"
#include "game/skills/SkillBase.h"

const Class PoorHelper::description = Class::of<PoorHelper>("PoorHelper");

void PoorHelper::DestroyDelay(float delay, const Callback<>& callback) {
  m_callback = callback;
  m_delay = delay;
  // Zero or less returns the object within this call, so the callback fires before the caller goes
  // on.
  if (delay > 0)
    m_returning.start(*this, &PoorHelper::DestroyDelay1, delay);
  else
    DestroyDelay2();
}

Routine PoorHelper::DestroyDelay1(float delay) {
  if (!m_skillbase) Console::error("{} belongs to no skill", object().name());
  while (delay > 0) {
    if (m_isRun()) delay -= Clock::delta();
    co_await nextFrame();
  }
  DestroyDelay2();
}

void PoorHelper::DestroyDelay2() {
  if (object().isActive()) object().setParent(PoorManage::instance().object());
  object().setActive(false);
  SkillBase::removeObjectSkill(object());
  m_callback.fire();
}

// A clip can carry what hits. It must not pass the enemies while the fight waits.
void PoorHelper::onFrame() {
  bool isMoving = m_isRun();
  // Acts only in the frame in which the state flips; in between, clip speeds are left alone.
  if (std::exchange(m_isMoving, isMoving) == isMoving) return;
  for (const Ref<ClipPlayer>& player : object().getAllBelow<ClipPlayer>())
    for (const ClipState& clip : player->states())
      if (clip.isPlaying()) clip.setSpeed(isMoving ? 1 : 0);
}

bool PoorHelper::m_isRun() const {
  return !m_skillbase || m_skillbase->m_isRun();
}
