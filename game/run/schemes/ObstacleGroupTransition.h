// Turns the level data of a scheme into the records and components of a run, and back.
#pragma once

struct ObstacleComponentFieldInfo;
struct ObstacleComponentFieldInfoData;
struct ObstacleContainerFieldInfo;
struct ObstacleContainerFieldInfoData;
class PickupSpawnGroup;
struct PickupSpawnGroupData;

namespace ObstacleGroupTransition {

void TransObstacleComponentFiledInfo(ObstacleComponentFieldInfo& info,
                                     const ObstacleComponentFieldInfoData& data);
void TransObstacleComponentFiledInfoData(
    ObstacleComponentFieldInfoData& data, const ObstacleComponentFieldInfo& info);

void TransObstacleContainerFieldInfo(ObstacleContainerFieldInfo& info,
                                     const ObstacleContainerFieldInfoData& data);
void TransObstacleContainerFieldInfoData(
    ObstacleContainerFieldInfoData& data, const ObstacleContainerFieldInfo& info);

void TransPickupGroup(PickupSpawnGroup& group, const PickupSpawnGroupData& data);
void TransPickupGroupData(PickupSpawnGroupData& data, const PickupSpawnGroup& group);

}  // namespace ObstacleGroupTransition
