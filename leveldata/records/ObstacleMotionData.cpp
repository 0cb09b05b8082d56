/*
 * Lists the stored members of the clip, step and movement records. For the two step records the
 * list has a second use, because their SetData copies through it instead of by assignment.
 */
#include "leveldata/records/ObstacleMotionData.h"

const Record ObstacleAnimClipData::description =
    Record::of<ObstacleAnimClipData>("ObstacleAnimClipData")
        .FIELDS(ObstacleAnimClipData, name, speed, wrapMode);

// animTarget and anim are left out, so SetData copies the settings of a step without its links to
// placed objects. A new setting must be added here to be copied.
const Record ObstacleMultiAnimData::description =
    Record::of<ObstacleMultiAnimData>("ObstacleMultiAnimData")
        .FIELDS(ObstacleMultiAnimData, animTargetPos, isActive, nextTime, defShow, activeShow, animName,
                speed, wrapMode, isMove, moveVec, moveTime, isRot, rotVec, rotTime);

const Record ObstacleMultiAnimTriggerData::description =
    Record::of<ObstacleMultiAnimTriggerData>("ObstacleMultiAnimTriggerData")
        .field("activeTime", &ObstacleMultiAnimTriggerData::activeTime);

// target is left out for the same reason; state and type are stored as text.
const Record ObstacleMoreData::description =
    Record::of<ObstacleMoreData>("ObstacleMoreData")
        .FIELDS(ObstacleMoreData, state, gapTime, type, Vec, time, str);

const Record ObstacleMoveComponentData::description =
    Record::of<ObstacleMoveComponentData>("ObstacleMoveComponentData")
        .FIELDS(ObstacleMoveComponentData, moveType, nodesPos, nodesRot, moveStyle, speed, close, loopTimer,
                isLineDir);
