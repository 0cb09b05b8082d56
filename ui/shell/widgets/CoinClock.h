// When something has coins for the player: for five minutes, after a wait of two and a half.
#pragma once

#include "core/time/Countdown.h"
#include "engine/base/Ref.h"

class Text;

class CoinClock {
 public:
  explicit CoinClock(const std::string& key) : m_coins(key) {}

  bool showReadyTime(const Ref<Text>& label);  // the wait, or that they are there; true when they are
  void showAllTime(const Ref<Text>& label);    // the time until that changes
  bool claim() { return m_coins.claim(); }     // false when there are none

 private:
  ClaimClock m_coins;
};
