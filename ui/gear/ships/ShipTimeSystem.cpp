/*
 * Writes on a label either that the coins can be claimed or the time left.
 */
#include "ui/gear/ships/ShipTimeSystem.h"

#include "engine/base/Format.h"
#include "engine/ui/Text.h"

bool ShipTimeSystem::showReadyTime(const Ref<Text>& label) {
  if (!m_coins.isClaimable()) {
    showAllTime(label);
    return false;
  }
  label->setText("可领取");
  return true;
}

void ShipTimeSystem::showAllTime(const Ref<Text>& label) {
  int seconds = m_coins.left();
  // Minutes and seconds: 125 seconds left show as "02:05".
  label->setText(fillIn("{0:D2}:{1:D2}", seconds / 60, seconds % 60));
}
