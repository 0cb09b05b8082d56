/*
 * Lists what one scheme stores: a flag and the lists of its parts, whose own descriptions give the
 * layout of their elements.
 */
#include "leveldata/records/ObstacleGroupData.h"

const Record ObstacleGroupData::description =
    Record::of<ObstacleGroupData>("ObstacleGroupData")
        .FIELDS(ObstacleGroupData, canUseDriver, obstacleInfoList, obstacleContainerList, propSpawnInfos,
                pickupGroups, cameraParameterRecord, roadModes, storyControl, enemyFields, obstacleCameras,
                obstacleCG, trainModeTrigger, pushPoints, trapControls, independentCameras);
