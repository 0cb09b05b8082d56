// A row of the table "riderAttrCfg": something to ride.
#pragma once

#include "core/tables/NumberList.h"
#include "ui/gear/records/UpgradableRecord.h"

struct Rider final : UpgradableRecord {
  static constexpr const char* c_tag = "rider";
  static const Record description;
  Rider();

  std::string gradeSpriteName = "grade_A", smallLogo, desc;
  NumberList riderLevelIds, upgradeCounts;
  LevelValues<int> additionIds;
  int skillId = 0, useable = 0;
  bool off = false;

  // Levels count from 0 here.
  int getAddtionIDByLevel(int level) const { return additionIds.exact(level, 0); }
  int getPropertyInfosIDByLevel(int level, int index) const { return getPropertyInfoIDByLevel(level, index); }
};

// The table "rideUrlrCfg" holds one: where the models of riders come from.
struct RiderConfig {
  static const Record description;
  std::string mServerURL;
};
