#include "leveldata/records/RecordFactories.h"

#include "leveldata/records/BuildGroupData.h"
#include "leveldata/records/ObstacleGroupData.h"
#include "leveldata/track/TrackWaypoint.h"

namespace {

template <class T>
constexpr const IDataSerializableFactory& of() {
  return DefaultDataSerializableFactory<T>::Instance;
}

const RecordFactories::Entry kFactories[] = {
    {"BossAttackFactory", of<BossAttackData>()},
    {"BossWeakFactory", of<BossWeakData>()},
    {"BounceCameraEffectFactory", of<BounceCameraEffectData>()},
    {"BoxColliderFactory", of<BoxColliderData>()},
    {"BrokenLinePointFactory", of<BrokenLinePointData>()},
    {"BuffPropInfoFactory", of<BuffPropInfoData>()},
    {"BuildComponentFactory", of<BuildComponentInfoData>()},
    {"BuildGroupFactory", of<BuildGroupData>()},
    {"BuildInfoFactory", of<BuildInfoData>()},
    {"CameraParameterRecorderFactory", of<CameraParameterRecorderData>()},
    {"DeadTriggerFactory", of<DeadTriggerData>()},
    {"EnemyContainerFactory", of<EnemyContainerData>()},
    {"EnemyControlFactory", of<EnemyControlData>()},
    {"EnemyFieldFactory", of<EnemyFieldData>()},
    {"EnemyLostItemFactory", of<EnemyLostItemData>()},
    {"EnemyLostPropFactory", of<EnemyLostPropData>()},
    {"FishPushFactory", of<FishPushData>()},
    {"KeyframeAnimAttributeFactory", of<KeyframeAnimAttributeData>()},
    {"ObstacleAnimClipFactory", of<ObstacleAnimClipData>()},
    {"ObstacleCGFactory", of<ObstacleCGData>()},
    {"ObstacleCameraFactory", of<ObstacleCameraData>()},
    {"ObstacleComponentCurvedFactory", of<ObstacleComponentCurvedVO>()},
    {"ObstacleComponentDebuffFactory", of<ObstacleComponentDebuffVO>()},
    {"ObstacleComponentFieldInfoFactory", of<ObstacleComponentFieldInfoData>()},
    {"ObstacleContainerFieldInfoFactory", of<ObstacleContainerFieldInfoData>()},
    {"ObstacleGroupFactory", of<ObstacleGroupData>()},
    {"ObstacleMoreDataFactory", of<ObstacleMoreData>()},
    {"ObstacleMoveComponentFactory", of<ObstacleMoveComponentData>()},
    {"ObstacleMultiAnimDataFactory", of<ObstacleMultiAnimData>()},
    {"ObstacleMultiAnimTriggerDataFactory", of<ObstacleMultiAnimTriggerData>()},
    {"PickupSpawnGroupFactory", of<PickupSpawnGroupData>()},
    {"PropSpawnInfoFactory", of<PropSpawnInfoData>()},
    {"ProtectedNpcControlFactory", of<ProtectedNpcControlData>()},
    {"PushPointFactory", of<PushPointData>()},
    {"RoadChangeFactory", of<RoadChangeData>()},
    {"RoadIndependentCameraFactory", of<RoadIndependentCameraData>()},
    {"RoadSplineFactory", of<RoadSplineData>()},
    {"StoryControlFactory", of<StoryControlData>()},
    {"SwicthRoadModeFactory", of<SwitchRoadModeData>()},
    {"TrackWaypointFactory", of<TrackWaypoint>()},
    {"TrainModeTriggerFactory", of<TrainModeTriggerData>()},
    {"TrapControlFactory", of<TrapControlData>()},
    {"TriggerTargetFactory", of<TriggerTargetData>()},
};

}  // namespace

std::span<const RecordFactories::Entry> RecordFactories::all() {
  return kFactories;
}

const IDataSerializableFactory* RecordFactories::find(std::string_view name) {
  for (const Entry& entry : kFactories)
    if (entry.name == name) return &entry.factory;
  return nullptr;
}
