/*
 * Builds the record of an edited obstacle, copying only the fields that its type, its activation
 * and its trigger result call for; the others keep the values of a new record. Data common to all
 * types comes first, then movement with activation, then the trigger result and the control
 * fields. Later steps lean on the first one: the log line about a spline without nodes prints the
 * obstacleID set there. Scene objects that the obstacle points to are mostly stored as local
 * positions.
 */
#include "game/run/schemes/ObstacleComponentFieldInfo.h"

#include "core/log/OstrunLog.h"
#include "engine/physics/Collider.h"
#include "game/hero/camera/CameraParameterRecorder.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/obstacles/ObstacleContainer.h"
#include "game/obstacles/movers/SplineObstacleNodes.h"

namespace {

using Info = ObstacleComponentFieldInfo;

// Takes these fields from another record.
template <class... Members>
void takeFrom(Info& info, const Info& other, Members... members) {
  ((info.*members = other.*members), ...);
}

}  // namespace

Info Info::CreateObstacleComponentInfo(const ObstacleComponent& obstacle) {
  Info info;
  info.SetStaticObstacleInfo(obstacle);
  info.SetObstacleAttribute(obstacle);
  // A broken-line obstacle skips this step, so accTime, the pickup groups, the bounce fields and
  // the mechanisms are left unset for it.
  if (obstacle.type != ObstacleType::折线移动) info.SetTriggerResultData(obstacle);
  info.SetNPCControlData(obstacle.data);
  return info;
}

void Info::SetStaticObstacleInfo(const ObstacleComponent& obstacle) {
  const Object* parent = obstacle.object().parent();
  // Only the direct parent is asked for the container. An obstacle that hangs deeper inside one
  // gets containerId 0, as one without a parent does.
  Ref<ObstacleContainer> container = parent ? parent->get<ObstacleContainer>() : nullptr;
  containerId = container ? container->containerId : 0;
  fieldID = obstacle.fieldID;
  enemyContainerID = obstacle.enemyContainerID;
  readPlaceOf(obstacle.object());
  // Fields tied to one movement, activation or trigger result are left out here and copied by the
  // later steps under their own conditions. A field that is neither named in such a list nor
  // assigned by hand does not reach the record.
  takeFrom(
      *this, obstacle.data, &Info::obstacleID, &Info::random, &Info::randomRate, &Info::isRender,
      &Info::totemsAniID, &Info::activeAnimDis, &Info::isFowardPlay, &Info::animType, &Info::animClip,
      &Info::activeAnimClip, &Info::idleAnimNames, &Info::resurrectionType, &Info::isActiveEnabled,
      &Info::isTriggerOnce, &Info::isFall, &Info::obstacleCurved, &Info::obstacleDebuff, &Info::multiAnimDef,
      &Info::multiAnimTriggerData, &Info::isActiveTargetEffect, &Info::minRandomTime, &Info::maxRandomTime,
      &Info::autoRecycleAfterAnim, &Info::particleType, &Info::activeParticleDis, &Info::cameraParamType,
      &Info::skillProtected);
  if (obstacle.resurrectionPoint) resurrectPos = obstacle.resurrectionPoint->localPosition();
  moreDataList.assign(obstacle.moreDataList.begin(), obstacle.moreDataList.end());
  for (const ObstacleChainLink& link : obstacle.multiAnimList) {
    // The link is copied first and the position is written into the copy, because the obstacle
    // itself is const.
    multiAnimList.push_back(link);
    if (link.animTarget) multiAnimList.back().animTargetPos = link.animTarget->localPosition();
  }
  if (auto recorder = obstacle.object().get<CameraParameterRecorder>())
    cameraParameterRecorderData = std::make_shared<CameraParameterRecorderData>(recorder->Serialize());
}

void Info::SetObstacleAttribute(const ObstacleComponent& obstacle) {
  switch (obstacle.type) {
    case ObstacleType::两点移动:
      SetMoveObstacleInfo(obstacle.data);
      break;
    case ObstacleType::曲线移动:
      SetSplineObstacleInfo(obstacle);
      break;
    case ObstacleType::折线移动:
      SetBrokenLineObstacleInfo(obstacle.data);
      break;
    default:
      // Other types leave before SetActivation, so their activeType and all that depends on it are
      // not copied.
      return;
  }
  SetActivation(obstacle);
}

void Info::SetMoveObstacleInfo(const Info& attribute) {
  takeFrom(*this, attribute, &Info::spaceType, &Info::moveStart, &Info::moveEnd, &Info::PointB,
           &Info::moveSpeed, &Info::rotationSmooth, &Info::isLoop, &Info::isRestart);
}

void Info::SetSplineObstacleInfo(const ObstacleComponent& obstacle) {
  takeFrom(*this, obstacle.data, &Info::isLoop, &Info::AutoClose, &Info::moveSpeed);
  // The nodes are read from the object and not from its data. An empty list gives a log line, but
  // the record is still made.
  SplineObstacleNodes::read(obstacle.object(), *this);
  if (splineNodePos.empty())
    OstrunLog::Log(fmt::format("移动障碍没有设置引导点，obstacleID = {}", obstacleID));
}

void Info::SetBrokenLineObstacleInfo(const Info& attribute) {
  // activeTime is taken here whatever the activeType is, while SetActivation takes it only for
  // 时间激活.
  takeFrom(*this, attribute, &Info::brokenLinePoints, &Info::autoRecycle, &Info::isSteering,
           &Info::speedSteering, &Info::activeTime);
}

void Info::SetActivation(const ObstacleComponent& obstacle) {
  activeType = obstacle.data.activeType;
  switch (activeType) {
    case ActiveType::距离激活:
      activeDistance = obstacle.data.activeDistance;
      if (obstacle.type != ObstacleType::曲线移动) openDistanceMode = obstacle.data.openDistanceMode;
      break;
    case ActiveType::触发器激活:
      if (Ref<Object> target = obstacle.object().find("Trigger_Box")) {
        // The target info is created only when an object named Trigger_Box is found. That object
        // must have a BoxCollider, since its centre and size are read directly.
        triggerTargetInfo = std::make_shared<TriggerTargetData>();
        triggerTargetInfo->readPlaceOf(*target);
        triggerTargetInfo->center = target->get<BoxCollider>()->centre();
        triggerTargetInfo->size = target->get<BoxCollider>()->size();
      }
      break;
    case ActiveType::时间激活:
      activeTime = obstacle.data.activeTime;
      break;
    case ActiveType::怪物血量激活:
      enemyHpRate = obstacle.data.enemyHpRate;
      // Activation by health needs the enemy's ID as well as the rate, so it goes on into the next
      // case.
      [[fallthrough]];
    case ActiveType::怪物条件激活:
      activeEnemyID = obstacle.data.activeEnemyID;
      break;
    case ActiveType::怪物死光激活:
    case ActiveType::原点激活:
      break;
  }
}

void Info::SetTriggerResultData(const ObstacleComponent& obstacle) {
  const TriggerResultData& live = obstacle.triggerData;
  TriggerResult result = obstacle.triggerResult;
  if (result == TriggerResult::加速 || result == TriggerResult::减速) accTime = obstacle.data.accTime;
  if (result == TriggerResult::生成收集物组) pickupTrigger = live.pickupTrigger;
  // Everything below belongs to 弹跳 alone; the other results have taken their one field, if any, by
  // now.
  if (result != TriggerResult::弹跳) return;
  takeFrom(*this, obstacle.data, &Info::flySpeed, &Info::gravity, &Info::delay, &Info::isBounceCameraMode,
           &Info::bounceCameraEffectData);
  if (live.bounceTarget) bounceTarget = live.bounceTarget->localPosition();
  if (live.bounceStart) bounceStart = live.bounceStart->localPosition();
  const std::pair<Ref<Object>, Vec3 Info::*> springs[] = {
      {live.openMechanism1, &Info::openMechanism1},
      {live.openMechanism2, &Info::openMechanism2},
      {live.openMechanism3, &Info::openMechanism3},
      {live.openMechanism4, &Info::openMechanism4}};
  // Each slot owns one bit: 1, 2, 4 and 8. If slots 1 and 3 are switched on and slot 2 is set but
  // off, 1 + 4 = 5 is added, and slot 2 still gets its position. The bit doubles outside the test,
  // so an empty slot does not shift the later ones.
  for (int bit = 1; const auto& [spring, place] : springs) {
    if (spring) {
      this->*place = spring->localPosition();
      if (spring->isActiveSelf()) mechanismCount += bit;
    }
    bit *= 2;
  }
}

void Info::SetNPCControlData(const Info& obstacle) {
  takeFrom(*this, obstacle, &Info::up, &Info::down, &Info::left, &Info::right, &Info::aiType);
}
