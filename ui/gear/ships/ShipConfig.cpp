/*
 * Binds the columns of a ship's row and applies finished deals to it: unlocks and upgrades go to
 * the level they name, and other reasons are just logged as an error.
 */
#include "ui/gear/ships/ShipConfig.h"

#include "core/log/OstrunLog.h"

// Some columns are named differently from their fields.
const Record ShipConfig::description =
    Record::of<ShipConfig>("ShipConfig")
        .FIELDS(ShipConfig, itemID, index)
        .field("propertyInfo", &ShipConfig::propertyInfos)
        .field("unlockPayID", &ShipConfig::unlockPayConfigId)
        .field("QuickUpgradeID", &ShipConfig::quickUpgradePayConfigId)
        .field("UpgradePayID", &ShipConfig::upgradePayConfigIDs)
        .FIELDS(ShipConfig, maxLevel, minLevel);

void ShipConfig::dealSuccess(DealReason reason, int toLevel) {
  if (reason == DealReason::Unlock)
    unlockAt(toLevel);
  else if (isUpgrade(reason))
    upgradeTo(toLevel);
  else
    OstrunLog::Error("支付失败");
}
