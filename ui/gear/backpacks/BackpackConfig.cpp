/*
 * Registers the backpack row on top of `WornRecord`, without fields of its own.
 */
#include "ui/gear/backpacks/BackpackConfig.h"

const Record BackpackConfig::description = Record::of<BackpackConfig, WornRecord>("BackpackConfig");
