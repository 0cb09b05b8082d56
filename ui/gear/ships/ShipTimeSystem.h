// When the ship has free coins.
#pragma once

#include "engine/base/Lazy.h"
#include "ui/shell/widgets/CoinClock.h"

class ShipTimeSystem final : public CoinClock {
 public:
  static inline Lazy<ShipTimeSystem> instance;

  ShipTimeSystem() : CoinClock("shipTime") {}
};
