#include "game/run/loading/PreloadingData.h"

const Record PreloadingBuildData::description =
    Record::of<PreloadingBuildData>("PreloadingBuildData")
        .field("buildName", &PreloadingBuildData::buildName)
        .field("count", &PreloadingBuildData::count);

const Record PreloadingEnemyData::description =
    Record::of<PreloadingEnemyData>("PreloadingEnemyData")
        .field("enemyID", &PreloadingEnemyData::enemyID)
        .field("count", &PreloadingEnemyData::count);

const Record PreloadingObstacleData::description =
    Record::of<PreloadingObstacleData>("PreloadingObstacleData")
        .field("obstacleID", &PreloadingObstacleData::obstacleID)
        .field("count", &PreloadingObstacleData::count);

const Record PreloadingTrapData::description =
    Record::of<PreloadingTrapData>("PreloadingTrapData")
        .field("trapID", &PreloadingTrapData::trapID)
        .field("count", &PreloadingTrapData::count);

const Record PreloadingData::description =
    Record::of<PreloadingData>("PreloadingData")
        .field("buildDataList", &PreloadingData::buildDataList)
        .field("enemyDataList", &PreloadingData::enemyDataList)
        .field("obstacleDataList", &PreloadingData::obstacleDataList)
        .field("trapDataList", &PreloadingData::trapDataList);
