/*
 * Ties the columns of a companion row to its fields, sums his fighting power and limits which
 * deals reach the base record.
 */
#include "ui/gear/companions/CompanionConfig.h"

#include "core/log/OstrunLog.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/gear/records/Progression.h"

// The later columns are named one by one because names such as "upgradePayID" differ from those of
// the members.
const Record CompanionConfig::description =
    Record::of<CompanionConfig>("CompanionConfig")
        .FIELDS(CompanionConfig, index, itemID, skillID, maxLevel, minLevel, starNumber)
        .field("unlockPayID", &CompanionConfig::unlockPayConfigId)
        .field("upgradePayID", &CompanionConfig::upgradePayConfigIDs)
        .field("quickPayID", &CompanionConfig::quickUpgradePayConfigId)
        .field("headIcon", &CompanionConfig::headIcon)
        .field("property", &CompanionConfig::propertyInfos);

CompanionConfig::CompanionConfig() {
  // These members are inherited, so they can't stand in an initializer list.
  itemID = unlockPayConfigId = 1;
  quickUpgradePayConfigId = 5;
}

int CompanionConfig::fighting() const {
  int level = GameHelper::getLevel(*this), sum = 0;
  // Adds both slots of his level: rows with 30 and 12 make 42.
  for (int slot : {0, 1})
    sum += AdditionManager::instance->GetAddition(getPropertyDataByLevel(level, slot))->fighting;
  return sum;
}

void CompanionConfig::dealSuccess(DealReason reason, int toLevel) {
  // Any reason but an unlock or an upgrade is logged and ends here, before the base class handles
  // the deal.
  if (reason != DealReason::Unlock && !isUpgrade(reason)) return OstrunLog::Error("支付失败");
  UpgradableRecord::dealSuccess(reason, toLevel);
}
