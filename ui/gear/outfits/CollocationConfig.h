// A row of the table "CollocationAttrs": three things that suit each other, sold together. Whoever owns one of them pays less.
#pragma once

#include "ui/gear/records/UpgradableRecord.h"

struct CollocationConfig final : UpgradableRecord {
  static const Record description;

  CollocationConfig() {
    minLevel = 2;  // the level of a set that was bought
    maxLevel = 1;
  }

  int itemIDA = 1, itemIDB = 1, itemIDC = 1;
  int priceAB = 1, priceAC = 1, priceBC = 1, priceAll = 1;  // ids of prices, by what is bought

  std::array<int, 3> items() const { return {itemIDA, itemIDB, itemIDC}; }

  bool isGet() const override;                // all three
  int getPayConfigIDUnlock() const override;  // 0 when at most one is missing: then there is no set to sell
  void dealSuccess(DealReason reason, int toLevel) override;
};
