/*
 * Builds the record of an edited container in two steps: identity, pose and box first, then
 * activation and the movement fields of its type. The order matters, because the second step reads
 * the type and the containerId that the first has set.
 */
#include "game/run/schemes/ObstacleContainerFieldInfo.h"

#include "core/log/OstrunLog.h"
#include "engine/physics/Collider.h"
#include "game/obstacles/ObstacleContainer.h"
#include "game/obstacles/movers/SplineObstacleNodes.h"
#include "game/run/schemes/ObstacleGroupBase.h"

ObstacleContainerFieldInfo ObstacleContainerFieldInfo::CreateObstacleContainerInfo(
    const ObstacleContainer& container) {
  ObstacleContainerFieldInfo info;
  info.SetStaticObstacleInfo(container);
  info.SetObstacleAttribute(container);
  return info;
}

void ObstacleContainerFieldInfo::SetStaticObstacleInfo(const ObstacleContainer& container) {
  containerId = container.containerId;
  enemyFieldId = container.enemyFieldId;
  enemyContainerId = container.enemyContainerId;
  type = container.data.type;
  // This value lasts only for 两点移动, which returns early in SetObstacleAttribute; the other types
  // overwrite it there.
  AutoClose = true;
  readPlaceOf(container.object());
  // The pose is measured from the scheme, however many objects stand between. A scale of 3 under a
  // scheme with scale 2 is stored as 1.5. Without a scheme above, the three fields stay as
  // readPlaceOf left them.
  if (auto scheme = container.object().getAbove<ObstacleGroupBase>()) {
    const Object& origin = scheme->object();
    localPosition = origin.toLocal(container.object().position());
    localRotation = origin.rotation().inverse() * container.object().rotation();
    localScale = container.object().scale() / origin.scale();
  }
  if (auto box = container.object().get<BoxCollider>()) {
    center = box->centre();
    size = box->size();
  }
}

void ObstacleContainerFieldInfo::SetObstacleAttribute(const ObstacleContainer& container) {
  const ObstacleContainerFieldInfo& attribute = container.data;
  activeType = attribute.activeType;
  activeDistance = attribute.activeDistance;
  openDistanceMode = attribute.openDistanceMode;
  moveSpeed = attribute.moveSpeed;
  isLoop = attribute.isLoop;
  if (type == ObstacleContainerType::两点移动) {
    moveStart = attribute.moveStart;
    moveEnd = attribute.moveEnd;
    PointB = attribute.PointB;
    rotationSmooth = attribute.rotationSmooth;
    isRetart = attribute.isRetart;
    return;
  }
  AutoClose = attribute.AutoClose;
  // Every type but 两点移动 ends up here and is treated as a spline; without nodes it is only logged.
  SplineObstacleNodes::read(container.object(), *this);
  if (splineNodePos.empty())
    OstrunLog::Log(fmt::format("移动障碍容器没有设置引导点，containerID = {}", containerId));
}
