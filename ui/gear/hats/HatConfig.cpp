/*
 * Describes HatConfig as a WornRecord, adding no fields of its own.
 */
#include "ui/gear/hats/HatConfig.h"

const Record HatConfig::description = Record::of<HatConfig, WornRecord>("HatConfig");
