/*
 * Copies the records of obstacles, containers and pickup groups into their counterparts of a run
 * and back, mostly by assigning the data part that both sides share. Obstacle infos get cloned
 * clips on the way in, while the way back hands over the clip pointers as they are.
 */
#include "game/run/schemes/ObstacleGroupTransition.h"

#include "engine/scene/Object.h"
#include "game/pickups/PickupSpawnGroup.h"
#include "game/pickups/SpawnCreater.h"
#include "game/run/schemes/ObstacleComponentFieldInfo.h"
#include "game/run/schemes/ObstacleContainerFieldInfo.h"

namespace {

// During a run each obstacle has clips of its own, since it may exchange them.
std::shared_ptr<ObstacleAnimClipData> ownClip(const std::shared_ptr<ObstacleAnimClipData>& clip) {
  // A null clip becomes an empty one, so an info filled from a record has both clips.
  return clip ? std::make_shared<ObstacleAnimClipData>(*clip) : std::make_shared<ObstacleAnimClipData>();
}

}  // namespace

void ObstacleGroupTransition::TransObstacleComponentFiledInfo(
    ObstacleComponentFieldInfo& info, const ObstacleComponentFieldInfoData& data) {
  // This copies the clip pointers of the record too, so the clones must come after it.
  static_cast<ObstacleComponentFieldInfoData&>(info) = data;
  info.animClip = ownClip(data.animClip);
  info.activeAnimClip = ownClip(data.activeAnimClip);
}

void ObstacleGroupTransition::TransObstacleComponentFiledInfoData(
    ObstacleComponentFieldInfoData& data, const ObstacleComponentFieldInfo& info) {
  data = info;
}

void ObstacleGroupTransition::TransObstacleContainerFieldInfo(
    ObstacleContainerFieldInfo& info, const ObstacleContainerFieldInfoData& data) {
  static_cast<ObstacleContainerFieldInfoData&>(info) = data;
}

void ObstacleGroupTransition::TransObstacleContainerFieldInfoData(
    ObstacleContainerFieldInfoData& data, const ObstacleContainerFieldInfo& info) {
  data = info;
}

void ObstacleGroupTransition::TransPickupGroup(
    PickupSpawnGroup& group, const PickupSpawnGroupData& data, bool isPlaying) {
  group.data = data;
  group.object().setName(data.name);
  data.place(group.object());
  if (isPlaying || data.splinePointsPos.empty()) return;
  group.object().add<SpawnCreater>();
  group.object().send("CreateSpawnCreater");
}

void ObstacleGroupTransition::TransPickupGroupData(
    PickupSpawnGroupData& data, const PickupSpawnGroup& group) {
  // The name and place in this copy may be old, so both are then read from the object.
  data = group.data;
  data.name = group.object().name();
  data.readPlaceOf(group.object());
}
