#include "game/run/roads/FogRenderSettingData.h"

const Record FogRenderSettingData::description =
    Record::of<FogRenderSettingData>("FogRenderSettingData")
        .FIELDS(FogRenderSettingData, fogColor, fogDensity, fogMode, fogStartDistance, fogEndDistance);
