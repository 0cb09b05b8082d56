// A row of the table "CompanionAttr": somebody who keeps the player company. A run brings nothing for him: his bonuses only
// add to the fighting power that panels show.
#pragma once

#include "ui/gear/records/UpgradableRecord.h"

struct CompanionConfig final : UpgradableRecord {
  static constexpr const char* c_tag = "companion";
  static const Record description;
  CompanionConfig();

  int index = 0;  // his place on the panel, from 1 on
  int skillID = 0;
  LevelValues<int> starNumber;
  std::string headIcon;

  int getStarNumberByLevel(int level) const { return starNumber.exact(level); }
  // As `getPropertyDataByLevel`, but levels count from 0.
  int getPropertyByLevel(int level, int slot) const { return getPropertyInfoIDByLevel(level, slot); }
  int fighting() const;  // his power on his present level

  void dealSuccess(DealReason reason, int toLevel) override;
};
