/*
 * Plays a change of weapons whenever its object is enabled. Two routines start together: one swaps
 * the weapons after m_weaponDelay, the other raises the dissolve share of the materials. Once half
 * of m_delayTs has passed, the second one starts showOff, which plays the animations in turn.
 */
#include "ui/gear/weapons/DissolveMode.h"

#include "core/log/OstrunLog.h"
#include "core/toolkit/LimitedWait.h"
#include "engine/base/Clock.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Class.h"

const Class DissolveMode::description =
    Class::of<DissolveMode>("DissolveMode")
        .FIELDS(DissolveMode, m_delayTs, m_weaponDelay, m_roleAnimator, m_petAnimator, selectEffect,
                m_weapon1, m_weapon2);

void DissolveMode::onCreated() {
  m_renderers = object().getAllBelow<Renderer>();
}

void DissolveMode::onEnabled() {
  OstrunLog::Error("Length", m_renderers.size());
  OstrunLog::Log(m_ts);
  // Set back before the routines start, for UpdateDissolve goes on from whatever m_ts holds.
  m_ts = 0;
  for (const Ref<Object>& effect : selectEffect) effect->setActive(false);
  m_dissolving.start(*this, &DissolveMode::UpdateDissolve);
  ShowWeapon(false);
  m_weapons.start(*this, &DissolveMode::WaitTsTurnToWeapon);
}

void DissolveMode::ShowWeapon(bool isSecond) const {
  if (m_weapon1) m_weapon1->setActive(!isSecond);
  if (m_weapon2) m_weapon2->setActive(isSecond);
}

Routine DissolveMode::WaitTsTurnToWeapon() {
  co_await seconds(m_weaponDelay);
  ShowWeapon(true);
}

// A delay of 0 gives a share of 0 instead of a division by zero; with 2 seconds, a ts of 0.5 gives
// 0.25. The value goes into the shared material and would outlast the display, hence the 0 from
// onDisabled.
void DissolveMode::SetDissolve(float ts) const {
  for (const Ref<Renderer>& renderer : m_renderers)
    if (renderer && renderer->hasMaterial())
      renderer->sharedMaterial()->setFloat("_DissolvePercent", m_delayTs > 0 ? ts / m_delayTs : 0);
}

Routine DissolveMode::UpdateDissolve() {
  while (m_ts < m_delayTs * 0.5f) {
    SetDissolve(m_ts);
    co_await fixedStep();
    m_ts += Clock::delta();
  }
  if (m_roleAnimator) m_show.start(*this, &DissolveMode::showOff);
}

Routine DissolveMode::showOff() {
  // The animator may vanish during a wait, so its absence ends the wait too.
  auto isOver = [this] { return !m_roleAnimator || m_roleAnimator->current().normalizedTime >= 1; };
  m_roleAnimator->setTrigger("IsSwing");
  // The trigger takes effect with a later update; asked at once, the old state could already count
  // as over.
  co_await nextFrame();
  co_await untilOrTooLong(isOver);
  if (!m_roleAnimator) co_return;
  PlaySlectRoleAnimation();
  co_await nextFrame();
  co_await untilOrTooLong(isOver);
  if (!m_petAnimator) co_return;
  m_petAnimator->setTrigger("IsSelect");
  m_petAnimator->setInt("selectId", 2);
}

void DissolveMode::PlaySlectRoleAnimation() const {
  m_roleAnimator->play("Weapon3Selected");
  for (const Ref<Object>& effect : selectEffect) {
    effect->setActive(true);
    CommonTools::PlayEffect(*effect);
    CommonTools::PlayAnimation(*effect);
  }
}

bool DissolveMode::IsName(std::string_view name, bool next) const {
  return m_roleAnimator && (next ? m_roleAnimator->next() : m_roleAnimator->current()).name == name;
}
