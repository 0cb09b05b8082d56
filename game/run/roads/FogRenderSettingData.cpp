#include "game/run/roads/FogRenderSettingData.h"

const Record FogRenderSettingData::description =
    Record::of<FogRenderSettingData>("FogRenderSettingData")
        .field("fogColor", &FogRenderSettingData::fogColor)
        .field("fogDensity", &FogRenderSettingData::fogDensity)
        .field("fogMode", &FogRenderSettingData::fogMode)
        .field("fogStartDistance", &FogRenderSettingData::fogStartDistance)
        .field("fogEndDistance", &FogRenderSettingData::fogEndDistance);
