// When the balloon has coins: for five minutes, after a wait of two and a half.
#pragma once

#include "core/time/Countdown.h"
#include "engine/base/Lazy.h"
#include "engine/base/Ref.h"

class Text;

class BallonTimeSystem {
 public:
  static inline Lazy<BallonTimeSystem> instance;

  void showReadyTime(const Ref<Text>& label);  // the wait, or that the coins are there
  void showAllTime(const Ref<Text>& label);    // the time until that changes
  bool claim() { return m_coins.claim(); }     // false when there are none

 private:
  ClaimClock m_coins{"ballonTime"};
};
