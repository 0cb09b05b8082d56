/*
 * Moves the guide on as the player upgrades, declines or finishes; begin comes first, because it
 * stores the guide the others use.
 */
#include "ui/hud/offers/FirstUpgrade.h"

void FirstUpgrade::begin(const Ref<GuidManager>& guide, bool isBeginner) {
  m_guide = guide;
  if (!m_guide) return;
  m_guide->init();
  if (isBeginner) m_guide->ShowNextStep();
}

void FirstUpgrade::upgraded(bool canGoOn) {
  canGoOn ? void(m_guide->ShowNextStep()) : m_guide->Hide();
}

void FirstUpgrade::refused() {
  if (isOn()) m_guide->Hide();
}

void FirstUpgrade::done() {
  if (isOn()) m_guide->SetEnd();
}
