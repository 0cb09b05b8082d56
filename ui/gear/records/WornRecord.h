// What a fighter wears besides his armour: hats and backpacks. Each brings two bonuses.
#pragma once

#include "ui/gear/records/UpgradableRecord.h"

struct WornRecord : UpgradableRecord {
  static const Record description;

  int index = 0;     // its place on the panel, from 1 on
  bool off = false;  // it is sold at a lower price
  std::string gradeSprite;

  // As `getPropertyDataByLevel`, but levels count from 0.
  int getPropertyInfoByLevel(int level, int slot) const { return getPropertyInfoIDByLevel(level, slot); }
  int getUpgradePayConfigIDByLevel(int level) const { return getPayConfigIDUpgradeByLevel(level); }

  void dealSuccess(DealReason reason, int toLevel) override;
  static void putOn(int itemID);  // nothing happens for other things
};
