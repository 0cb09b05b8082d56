#include "ui/gear/records/WornRecord.h"

const Record WornRecord::description =
    Record::of<WornRecord>("WornRecord")
        .field("index", &WornRecord::index)
        .field("itemID", &WornRecord::itemID)
        .field("minLevel", &WornRecord::minLevel)
        .field("maxLevel", &WornRecord::maxLevel)
        .field("unlockPayConfigID", &WornRecord::unlockPayConfigId)
        .field("upgradePayConfigID", &WornRecord::upgradePayConfigIDs)
        .field("off", &WornRecord::off)
        .field("propertyInfo", &WornRecord::propertyInfos)
        .field("quickUpgradePayConfigId", &WornRecord::quickUpgradePayConfigId)
        .field("gradeSprite", &WornRecord::gradeSprite);
