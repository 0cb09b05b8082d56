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

// For a designer, a group along a curve also gets the tool that shows the curve.
void TransPickupGroup(PickupSpawnGroup& group, const PickupSpawnGroupData& data, bool isPlaying = true);
void TransPickupGroupData(PickupSpawnGroupData& data, const PickupSpawnGroup& group);

}  // namespace ObstacleGroupTransition
