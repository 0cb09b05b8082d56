/*
 * Counts down the wait of a button and draws it. The state is m_time, where zero or less means
 * cool. onFrame lowers it through coolDown, so the frame that reaches zero also starts the pop,
 * the blast and, after m_FloopDelay, the glow.
 */
#include "ui/hud/skills/CoolingButton.h"

#include "engine/animation/TweenAnimation.h"
#include "engine/base/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/flow/doors/WQUIInterface.h"

const Class CoolingButton::description =
    Class::of<CoolingButton>("CoolingButton")
        .FIELDS(CoolingButton, m_imageCD, m_imageIcon, m_textCD, m_tweenAniamtion, m_objectActive,
                m_objectOnce, m_objectLoop, m_FloopDelay)
        .OPERATIONS(CoolingButton, OnClickSkill, initPop);

void CoolingButton::initPop() {
  if (m_tweenAniamtion) m_tweenAniamtion->restart();
}

void CoolingButton::onEnabled() {
  m_objectOnce->setActive(false);
  m_objectLoop->setActive(false);
  if (isCool()) m_looping.start(*this, &CoolingButton::playLoop);
  refreshTime();
}

void CoolingButton::makeReady() {
  m_time = 0;
  m_objectOnce->setActive(false);
  // An inactive button is only marked ready; onEnabled starts the glow and redraws it later.
  if (!object().isActive()) return;
  m_looping.start(*this, &CoolingButton::playLoop);
  refreshTime();
}

void CoolingButton::refresh() {
  if (isCool()) makeReady();
}

void CoolingButton::coolDown(float seconds) {
  // Setting zero on a button that is already at zero must not play the blast again.
  if (seconds == m_time) return;
  if (isCool()) {
    m_looping.stop();
    m_objectLoop->setActive(false);
    m_objectOnce->setActive(false);
  }
  m_time = seconds;
  if (isCool()) {
    initPop();
    playOnce();
  }
  refreshTime();
}

void CoolingButton::onFrame() {
  if (!isCool() && WQUIInterface::instance->mInf->IsGameRunState())
    coolDown(std::max(0.f, m_time - Clock::delta()));
}

void CoolingButton::playOnce() {
  m_objectOnce->setActive(false);
  m_objectOnce->setActive(true);
  m_looping.start(*this, &CoolingButton::playLoop);
}

Routine CoolingButton::playLoop() {
  co_await seconds(m_FloopDelay);
  m_objectLoop->setActive(isUsable());
}

float CoolingButton::shade() const {
  if (!isUsable()) return 1;
  // With 2 of 8 seconds left the share is 0.25. The check of the full time keeps the division from
  // a zero.
  return isCool() || fullTime() <= 0 ? 0 : m_time / fullTime();
}

void CoolingButton::refreshTime() {
  m_imageCD->setFillAmount(shade());
  if (m_objectActive) m_objectActive->setActive(isCool() && isUsable());
  if (m_textCD) m_textCD->setText(isCool() ? "" : fmt::format("{:.1f}", m_time));
}
