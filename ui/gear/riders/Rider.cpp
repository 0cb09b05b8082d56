/*
 * Ties the columns of the rider table to fields, many of them in the base record under other
 * names. The names in quotes are those of the table, so renaming a field must leave them alone.
 */
#include "ui/gear/riders/Rider.h"

const Record Rider::description =
    Record::of<Rider>("Rider")
        .field("itemId", &Rider::itemID)
        .field("unlockPayItemId", &Rider::unlockPayConfigId)
        .field("quickPayItemId", &Rider::quickUpgradePayConfigId)
        .FIELDS(Rider, gradeSpriteName, smallLogo)
        .field("riderLevelIdStrs", &Rider::riderLevelIds)
        .FIELDS(Rider, skillId, useable, maxLevel, minLevel)
        .field("strUpgradeCount", &Rider::upgradeCounts)
        .field("upgradePayConfigId", &Rider::upgradePayConfigIDs)
        .field("additionId", &Rider::additionIds)
        .field("desc", &Rider::desc)
        .field("propertyInfosStr", &Rider::propertyInfos)
        .field("off", &Rider::off);

const Record RiderConfig::description =
    Record::of<RiderConfig>("RiderConfig").field("mServerURL", &RiderConfig::mServerURL);

// Sets the values that a rider has before a row is read into it.
Rider::Rider() {
  itemID = 930;
  unlockPayConfigId = 20;
  quickUpgradePayConfigId = 21;
  upgradeCounts.setText("1,2,3,4,5");
  // Replaces the list of the base, which was made with -1 as its second argument, by one made
  // without it.
  propertyInfos = LevelValues<int>(',');
}
