/*
 * Ties the members of the obstacle and container records to the keys under which level files hold
 * them. The smaller records come first and are parts of ObstacleComponentFieldInfoData, which
 * holds some by value, some in lists and some through pointers. A member that is missing from its
 * list here stays in memory only, and renaming one changes the key in the files. Defaults come
 * from the member initialisers in the header, not from these lists.
 */
#include "leveldata/records/ObstacleData.h"

// The pose is not listed here: naming PlacedData as the base brings it in. Obstacles and
// containers do it the other way and list the three pose fields themselves.
const Record TriggerTargetData::description =
    Record::of<TriggerTargetData, PlacedData>("TriggerTargetData").FIELDS(TriggerTargetData, center, size);

// activeType has the same key as in an obstacle but another enum behind it. The number 2 means
// 怪物死光激活 here and 时间激活 in ObstacleComponentFieldInfoData, so a value must not be carried from one
// to the other.
const Record BrokenLinePointData::description =
    Record::of<BrokenLinePointData>("BrokenLinePointData")
        .FIELDS(BrokenLinePointData, point, activeType, speed, fieldId, enemyContainerID, activeTime,
                activeEnemyID, enemyHpRate);

const Record BounceCameraEffectData::description =
    Record::of<BounceCameraEffectData>("BounceCameraEffectData")
        .FIELDS(BounceCameraEffectData, near, far, inSpeed, inAccelerate, outSpeed, outAccelerate,
                restoreSpeed, restoreAccelerate, upDelay, downDelay);

const Record ObstacleComponentCurvedVO::description =
    Record::of<ObstacleComponentCurvedVO>("ObstacleComponentCurvedVO")
        .FIELDS(ObstacleComponentCurvedVO, isOpen, target, distance, duration);

// debuffType is stored by name, unlike the enums that the obstacle itself holds, which are stored
// as numbers. A fresh record starts with debuffCurr at 50, halfway between debuffMin 0 and
// debuffMax 100.
const Record ObstacleComponentDebuffVO::description =
    Record::of<ObstacleComponentDebuffVO>("ObstacleComponentDebuffVO")
        .FIELDS(ObstacleComponentDebuffVO, debuffLifeTime, debuffAddSpeed, debuffRemoveSpeed, debuffMin,
                debuffMax, debuffCurr, debuffType, debuffOtherId, debuffOtherRemoveDistance,
                debuffSeflLiveIdList);

const Record KeyframeAnimAttributeData::description =
    Record::of<KeyframeAnimAttributeData>("KeyframeAnimAttributeData")
        .FIELDS(KeyframeAnimAttributeData, keyframeAnimType, keyframe, totalFrame, time, runAnimName,
                keyframeAnimName, playerSpeed, wayPointIndex, deltaDistance, position);

// The pose fields stand in this list, so PlacedData is not named as the base; doing both would
// describe them twice. triggerTargetInfo, bounceCameraEffectData, cameraParameterRecorderData,
// animClip, activeAnimClip and keyframeAttribute are shared pointers that start empty, so test
// them before use. obstacleCurved and obstacleDebuff are held by value and exist in every
// obstacle.
const Record ObstacleComponentFieldInfoData::description =
    Record::of<ObstacleComponentFieldInfoData>("ObstacleComponentFieldInfoData")
        .FIELDS(
            ObstacleComponentFieldInfoData, isSpawned, isHide, containerId, obstacleID, fieldID,
            enemyContainerID, obstacleContainerID, moveSpeed, activeDistance, activeTime, activeEnemyID,
            enemyHpRate, localPosition, localRotation, localScale, colliderRadius, colliderCenter,
            colliderSize, activeType, triggerTargetInfo, spaceType, moveStart, moveEnd, PointB,
            rotationSmooth, isLoop, isRestart, AutoClose, splineNodePos, splineNodeRot, brokenLinePoints,
            autoRecycle, bounceTarget, bounceStart, openMechanism1, openMechanism2, openMechanism3,
            openMechanism4, mechanismCount, upSpeed, flySpeed, gravity, delay, isBounceCameraMode,
            bounceCameraEffectData, accTime, up, down, left, right, aiType, random, randomRate, totemsAniID,
            activeAnimDis, isFowardPlay, isActiveTargetEffect, resurrectionType, resurrectPos,
            isActiveEnabled, isFall, isTriggerOnce, moreDataList, obstacleCurved, obstacleDebuff, animType,
            animClip, activeAnimClip, idleAnimNames, multiAnimDef, multiAnimList, multiAnimTriggerData,
            minRandomTime, maxRandomTime, autoRecycleAfterAnim, particleType, activeParticleDis, isRender,
            openDistanceMode, keyframeAttribute, cameraParamType, cameraParameterRecorderData, skillProtected,
            isSteering, speedSteering);

// Shares many keys with the obstacle record, but not the defaults: AutoClose starts as false here
// and as true there. The positions and rotations of the curve are two separate lists, matched only
// by index.
const Record ObstacleContainerFieldInfoData::description =
    Record::of<ObstacleContainerFieldInfoData>("ObstacleContainerFieldInfoData")
        .FIELDS(ObstacleContainerFieldInfoData, containerId, enemyFieldId, enemyContainerId, type,
                localPosition, localRotation, localScale, openDistanceMode, center, size, activeType,
                activeDistance, moveSpeed, moveStart, moveEnd, PointB, rotationSmooth, isLoop, isRetart,
                AutoClose, splineNodePos, splineNodeRot);
