/*
 * Names the four fields that make up a ModelConfig row.
 */
#include "core/models/ModelConfig.h"

const Record ModelConfig::description =
    Record::of<ModelConfig>("ModelConfig")
        .FIELDS(ModelConfig, ItemID, modelName, cachePoorNumber, decription);
