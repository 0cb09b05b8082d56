#include "leveldata/records/ObstacleMotionData.h"

const Record ObstacleAnimClipData::description =
    Record::of<ObstacleAnimClipData>("ObstacleAnimClipData")
        .field("name", &ObstacleAnimClipData::name)
        .field("speed", &ObstacleAnimClipData::speed)
        .field("wrapMode", &ObstacleAnimClipData::wrapMode);

const Record ObstacleMultiAnimData::description =
    Record::of<ObstacleMultiAnimData>("ObstacleMultiAnimData")
        .field("animTargetPos", &ObstacleMultiAnimData::animTargetPos)
        .field("isActive", &ObstacleMultiAnimData::isActive)
        .field("nextTime", &ObstacleMultiAnimData::nextTime)
        .field("defShow", &ObstacleMultiAnimData::defShow)
        .field("activeShow", &ObstacleMultiAnimData::activeShow)
        .field("animName", &ObstacleMultiAnimData::animName)
        .field("speed", &ObstacleMultiAnimData::speed)
        .field("wrapMode", &ObstacleMultiAnimData::wrapMode)
        .field("isMove", &ObstacleMultiAnimData::isMove)
        .field("moveVec", &ObstacleMultiAnimData::moveVec)
        .field("moveTime", &ObstacleMultiAnimData::moveTime)
        .field("isRot", &ObstacleMultiAnimData::isRot)
        .field("rotVec", &ObstacleMultiAnimData::rotVec)
        .field("rotTime", &ObstacleMultiAnimData::rotTime);

const Record ObstacleMultiAnimTriggerData::description =
    Record::of<ObstacleMultiAnimTriggerData>("ObstacleMultiAnimTriggerData")
        .field("activeTime", &ObstacleMultiAnimTriggerData::activeTime);

const Record ObstacleMoreData::description =
    Record::of<ObstacleMoreData>("ObstacleMoreData")
        .field("state", &ObstacleMoreData::state)
        .field("gapTime", &ObstacleMoreData::gapTime)
        .field("type", &ObstacleMoreData::type)
        .field("Vec", &ObstacleMoreData::Vec)
        .field("time", &ObstacleMoreData::time)
        .field("str", &ObstacleMoreData::str);

const Record ObstacleMoveComponentData::description =
    Record::of<ObstacleMoveComponentData>("ObstacleMoveComponentData")
        .field("moveType", &ObstacleMoveComponentData::moveType)
        .field("nodesPos", &ObstacleMoveComponentData::nodesPos)
        .field("nodesRot", &ObstacleMoveComponentData::nodesRot)
        .field("moveStyle", &ObstacleMoveComponentData::moveStyle)
        .field("speed", &ObstacleMoveComponentData::speed)
        .field("close", &ObstacleMoveComponentData::close)
        .field("loopTimer", &ObstacleMoveComponentData::loopTimer)
        .field("isLineDir", &ObstacleMoveComponentData::isLineDir);
