// When the balloon has coins.
#pragma once

#include "engine/base/Lazy.h"
#include "ui/shell/widgets/CoinClock.h"

class BallonTimeSystem final : public CoinClock {
 public:
  static inline Lazy<BallonTimeSystem> instance;

  BallonTimeSystem() : CoinClock("ballonTime") {}
};
