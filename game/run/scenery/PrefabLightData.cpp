#include "game/run/scenery/PrefabLightData.h"

const Record PrefabLightData::description =
    Record::of<PrefabLightData>("PrefabLightData")
        .field("prefabName", &PrefabLightData::prefabName)
        .field("lightmapIndex", &PrefabLightData::lightmapIndex)
        .field("lightmapScaleOffset", &PrefabLightData::lightmapScaleOffset);
