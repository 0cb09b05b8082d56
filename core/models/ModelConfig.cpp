#include "core/models/ModelConfig.h"

const Record ModelConfig::description =
    Record::of<ModelConfig>("ModelConfig")
        .field("ItemID", &ModelConfig::ItemID)
        .field("modelName", &ModelConfig::modelName)
        .field("cachePoorNumber", &ModelConfig::cachePoorNumber)
        .field("decription", &ModelConfig::decription);
