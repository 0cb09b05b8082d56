/*
 * Describes the record's name and its two light lists by field name.
 */
#include "game/run/scenery/PrefabLightData.h"

const Record PrefabLightData::description =
    Record::of<PrefabLightData>("PrefabLightData")
        .FIELDS(PrefabLightData, prefabName, lightmapIndex, lightmapScaleOffset);
