// When the ship has free coins: for five minutes, after a wait of two and a half.
#pragma once

#include "core/time/Countdown.h"
#include "engine/base/Lazy.h"
#include "engine/base/Ref.h"

class Text;

class ShipTimeSystem {
 public:
  static inline Lazy<ShipTimeSystem> instance;

  bool showReadyTime(const Ref<Text>& label);  // the wait, or that they are there; true when they are
  void showAllTime(const Ref<Text>& label);    // the time until that changes

 private:
  ClaimClock m_coins{"shipTime"};
};
