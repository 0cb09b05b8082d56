#include "ui/gear/backpacks/BackpackConfig.h"

const Record BackpackConfig::description =
    Record::of<BackpackConfig>("BackpackConfig")
        .field("index", &BackpackConfig::index)
        .field("itemID", &BackpackConfig::itemID)
        .field("minLevel", &BackpackConfig::minLevel)
        .field("maxLevel", &BackpackConfig::maxLevel)
        .field("unlockPayConfigID", &BackpackConfig::unlockPayConfigId)
        .field("upgradePayConfigID", &BackpackConfig::upgradePayConfigIDs)
        .field("off", &BackpackConfig::off)
        .field("propertyInfo", &BackpackConfig::propertyInfos)
        .field("quickUpgradePayConfigId", &BackpackConfig::quickUpgradePayConfigId)
        .field("gradeSprite", &BackpackConfig::gradeSprite);
