#include "leveldata/records/ObstacleGroupData.h"

const Record ObstacleGroupData::description =
    Record::of<ObstacleGroupData>("ObstacleGroupData")
        .field("canUseDriver", &ObstacleGroupData::canUseDriver)
        .field("obstacleInfoList", &ObstacleGroupData::obstacleInfoList)
        .field("obstacleContainerList", &ObstacleGroupData::obstacleContainerList)
        .field("propSpawnInfos", &ObstacleGroupData::propSpawnInfos)
        .field("pickupGroups", &ObstacleGroupData::pickupGroups)
        .field("cameraParameterRecord", &ObstacleGroupData::cameraParameterRecord)
        .field("roadModes", &ObstacleGroupData::roadModes)
        .field("storyControl", &ObstacleGroupData::storyControl)
        .field("enemyFields", &ObstacleGroupData::enemyFields)
        .field("obstacleCameras", &ObstacleGroupData::obstacleCameras)
        .field("obstacleCG", &ObstacleGroupData::obstacleCG)
        .field("trainModeTrigger", &ObstacleGroupData::trainModeTrigger)
        .field("pushPoints", &ObstacleGroupData::pushPoints)
        .field("trapControls", &ObstacleGroupData::trapControls)
        .field("independentCameras", &ObstacleGroupData::independentCameras);
