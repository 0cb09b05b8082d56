#include "leveldata/records/LightmapBakingData.h"

const Record LightmapBakingData::description =
    Record::of<LightmapBakingData>("LightmapBakingData")
        .field("lightmapIndex", &LightmapBakingData::lightmapIndex)
        .field("lightmapTilingOffset", &LightmapBakingData::lightmapTilingOffset);

const Record LightmapBakingArrayData::description =
    Record::of<LightmapBakingArrayData>("LightmapBakingArrayData")
        .field("lightmapBakingData", &LightmapBakingArrayData::lightmapBakingData);

const Record RoadBakingData::description =
    Record::of<RoadBakingData>("RoadBakingData")
        .field("buildId", &RoadBakingData::buildId)
        .field("roadBakingData", &RoadBakingData::roadBakingData)
        .field("buildBakingData", &RoadBakingData::buildBakingData);
