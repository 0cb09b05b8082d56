/*
 * Lists, for the serializer, which members of the baked light records go into level data;
 * RoadBakingData nests the other two, so a change to LightmapBakingData changes both of its lists.
 */
#include "leveldata/records/LightmapBakingData.h"

const Record LightmapBakingData::description =
    Record::of<LightmapBakingData>("LightmapBakingData")
        .FIELDS(LightmapBakingData, lightmapIndex, lightmapTilingOffset);

const Record LightmapBakingArrayData::description =
    Record::of<LightmapBakingArrayData>("LightmapBakingArrayData")
        .field("lightmapBakingData", &LightmapBakingArrayData::lightmapBakingData);

const Record RoadBakingData::description =
    Record::of<RoadBakingData>("RoadBakingData")
        .FIELDS(RoadBakingData, buildId, roadBakingData, buildBakingData);
