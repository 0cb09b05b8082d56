// A row of the table "ShipAttr": a ship for the fishing contest. Its four bonuses are the cannon's values, the price of a shot
// and the player's luck.
#pragma once

#include "ui/gear/records/UpgradableRecord.h"

struct ShipConfig final : UpgradableRecord {
  static constexpr int kFree = 1300;  // the first ship belongs to everybody
  static const Record description;

  int index = 0;  // its place on panels

  bool isGet() const override { return itemID == kFree || UpgradableRecord::isGet(); }
  void dealSuccess(DealReason reason, int toLevel) override;
};
