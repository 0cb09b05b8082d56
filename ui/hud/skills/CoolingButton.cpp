#include "ui/hud/skills/CoolingButton.h"

#include "engine/animation/TweenAnimation.h"
#include "engine/base/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/flow/doors/WQUIInterface.h"

const Class CoolingButton::description =
    Class::of<CoolingButton>("CoolingButton")
        .field("m_imageCD", &CoolingButton::m_imageCD)
        .field("m_imageIcon", &CoolingButton::m_imageIcon)
        .field("m_textCD", &CoolingButton::m_textCD)
        .field("m_tweenAniamtion", &CoolingButton::m_tweenAniamtion)
        .field("m_objectActive", &CoolingButton::m_objectActive)
        .field("m_objectOnce", &CoolingButton::m_objectOnce)
        .field("m_objectLoop", &CoolingButton::m_objectLoop)
        .field("m_FloopDelay", &CoolingButton::m_FloopDelay)
        .operation("OnClickSkill", &CoolingButton::OnClickSkill)
        .operation("initPop", &CoolingButton::initPop);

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
  if (!object().isActive()) return;
  m_looping.start(*this, &CoolingButton::playLoop);
  refreshTime();
}

void CoolingButton::coolDown(float seconds) {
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
  return isCool() || fullTime() <= 0 ? 0 : m_time / fullTime();
}

void CoolingButton::refreshTime() {
  m_imageCD->setFillAmount(shade());
  if (m_objectActive) m_objectActive->setActive(isCool() && isUsable());
  if (m_textCD) m_textCD->setText(isCool() ? "" : fmt::format("{:.1f}", m_time));
}
