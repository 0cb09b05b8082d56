/*
 * Writes the state of a ClaimClock on a label.
 */
#include "ui/shell/widgets/CoinClock.h"

#include "engine/base/Format.h"
#include "engine/ui/Text.h"

bool CoinClock::showReadyTime(const Ref<Text>& label) {
  bool isReady = m_coins.isClaimable();
  isReady ? label->setText("可领取") : showAllTime(label);
  return isReady;
}

// Minutes and seconds have two digits each: 75 seconds give 01:15.
void CoinClock::showAllTime(const Ref<Text>& label) {
  int seconds = m_coins.left();
  label->setText(fillIn("{0:D2}:{1:D2}", seconds / 60, seconds % 60));
}
