#include "ui/gear/records/WornRecord.h"

#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/hats/HatManager.h"

const Record WornRecord::description =
    Record::of<WornRecord>("WornRecord")
        .FIELDS(WornRecord, index, itemID, minLevel, maxLevel)
        .field("unlockPayConfigID", &WornRecord::unlockPayConfigId)
        .field("upgradePayConfigID", &WornRecord::upgradePayConfigIDs)
        .field("off", &WornRecord::off)
        .field("propertyInfo", &WornRecord::propertyInfos)
        .FIELDS(WornRecord, quickUpgradePayConfigId, gradeSprite);

// Whoever buys a hat or a backpack wears it: it is sold in many places, and only its own screen lets him choose.
void WornRecord::dealSuccess(DealReason reason, int toLevel) {
  if (reason == DealReason::Unlock) putOn(itemID);
  UpgradableRecord::dealSuccess(reason, toLevel);
}

void WornRecord::putOn(int itemID) {
  for (IManager* worn : std::initializer_list<IManager*>{&*HatManager::instance, &*BackpackManager::instance})
    if (GameHelper::getDataByItemID(*worn, itemID)) worn->setICurrentID(itemID);
}
