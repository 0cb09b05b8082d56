#include "ui/gear/riders/Rider.h"

const Record Rider::description =
    Record::of<Rider>("Rider")
        .field("itemId", &Rider::itemID)
        .field("unlockPayItemId", &Rider::unlockPayConfigId)
        .field("quickPayItemId", &Rider::quickUpgradePayConfigId)
        .field("gradeSpriteName", &Rider::gradeSpriteName)
        .field("smallLogo", &Rider::smallLogo)
        .field("riderLevelIdStrs", &Rider::riderLevelIds)
        .field("skillId", &Rider::skillId)
        .field("useable", &Rider::useable)
        .field("maxLevel", &Rider::maxLevel)
        .field("minLevel", &Rider::minLevel)
        .field("strUpgradeCount", &Rider::upgradeCounts)
        .field("upgradePayConfigId", &Rider::upgradePayConfigIDs)
        .field("additionId", &Rider::additionIds)
        .field("desc", &Rider::desc)
        .field("propertyInfosStr", &Rider::propertyInfos)
        .field("off", &Rider::off);

const Record RiderConfig::description =
    Record::of<RiderConfig>("RiderConfig").field("mServerURL", &RiderConfig::mServerURL);

Rider::Rider() {
  itemID = 930;
  unlockPayConfigId = 20;
  quickUpgradePayConfigId = 21;
  upgradeCounts.setText("1,2,3,4,5");
  propertyInfos = LevelValues<int>(',');
}
