/*
 * Keeps a shown share of health that runs after the true one. SetValue() moves only the target,
 * and onFrame() closes the gap and counts the time until the bar hides.
 */
#include "game/enemies/figures/HPBarCtrl.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"

const Class HPBarCtrl::description =
    Class::of<HPBarCtrl>("HPBarCtrl").FIELDS(HPBarCtrl, rendererHP, hideTime);

namespace {

constexpr float kPace = 5;  // in a second it makes up for so many times what is missing

}  // namespace

void HPBarCtrl::SetInitValue(int curHp, int maxHp) {
  m_value = m_target = maxHp > 0 ? float(curHp) / maxHp : 0;
  // A bar that hides itself starts hidden, until the first SetValue().
  object().setActive(hideTime <= 0);
}

void HPBarCtrl::SetValue(int curHp, int maxHp) {
  if (maxHp > 0) m_target = float(curHp) / maxHp;
  // Each change starts the time anew.
  m_showTime = 0;
  object().setActive(true);
}

void HPBarCtrl::onFrame() {
  m_value = blend(m_value, m_target, kPace * Clock::delta());
  rendererHP->material().setFloat("_FillAmount", m_value);
  if (hideTime <= 0) return;
  m_showTime += Clock::delta();
  if (m_showTime > hideTime) object().setActive(false);
}
