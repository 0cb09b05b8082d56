/*
 * Writes onto a label that the coins are ready, or the minutes and seconds left: 125 gives 02:05.
 */
#include "ui/events/gifts/BallonTimeSystem.h"

#include "engine/base/Format.h"
#include "engine/ui/Text.h"

void BallonTimeSystem::showReadyTime(const Ref<Text>& label) {
  m_coins.isClaimable() ? label->setText("可领取") : showAllTime(label);
}

void BallonTimeSystem::showAllTime(const Ref<Text>& label) {
  int seconds = m_coins.left();
  label->setText(fillIn("{0:D2}:{1:D2}", seconds / 60, seconds % 60));
}
