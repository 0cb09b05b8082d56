/*
 * Describes to the record system the lists of what a level needs at once. Each entry is a key and
 * a count, and PreloadingData holds one list per kind; PreloadingResources writes it as XML and
 * SpawnManager reads it back before the run.
 */
#include "game/run/loading/PreloadingData.h"

const Record PreloadingBuildData::description =
    Record::of<PreloadingBuildData>("PreloadingBuildData").FIELDS(PreloadingBuildData, buildName, count);

const Record PreloadingEnemyData::description =
    Record::of<PreloadingEnemyData>("PreloadingEnemyData").FIELDS(PreloadingEnemyData, enemyID, count);

const Record PreloadingObstacleData::description =
    Record::of<PreloadingObstacleData>("PreloadingObstacleData")
        .FIELDS(PreloadingObstacleData, obstacleID, count);

const Record PreloadingTrapData::description =
    Record::of<PreloadingTrapData>("PreloadingTrapData").FIELDS(PreloadingTrapData, trapID, count);

const Record PreloadingData::description =
    Record::of<PreloadingData>("PreloadingData")
        .FIELDS(PreloadingData, buildDataList, enemyDataList, obstacleDataList, trapDataList);
