/*
 * Links the factory names found in level files with the factory objects that make the records, and
 * looks them up in both directions. One constant table serves everything: all shows it whole, find
 * goes from a name to a factory, and nameOf goes from a factory back to its name. The table refers
 * to the shared factory instances and does not copy them, which lets nameOf recognise a factory by
 * its address. A record type without a row can be neither found by name nor named.
 */
#include "leveldata/records/RecordFactories.h"

#include "leveldata/mesh/ExtraSidewallMeshGenerator.h"
#include "leveldata/mesh/RoadShoulderMeshGenerator.h"
#include "leveldata/mesh/SidewallMeshGenerator.h"
#include "leveldata/mesh/TrackMeshGenerator.h"
#include "leveldata/records/LightmapBakingData.h"
#include "leveldata/track/SegmentSequence.h"
#include "leveldata/track/WaypointModifier.h"

namespace {

// Shortens the rows below to the record type alone. It returns a reference to the one Instance of
// that type, so repeated calls give the same address.
template <class T>
constexpr const IDataSerializableFactory& of() {
  return DefaultDataSerializableFactory<T>::Instance;
}

// The names are written out by hand because they do not follow from the types by one rule:
// ObstacleMoreDataFactory keeps the word Data, BossAttackFactory drops it, and
// ObstacleComponentCurvedFactory drops VO. Keep each name and each factory in one row only, since
// both searches stop at the first match. The order of the rows has no effect on the result.
// PlacedData has no row, as it serves as a base.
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
    {"ExtraSidewallMeshGeneratorFactory", of<ExtraSidewallMeshGenerator>()},
    {"FishPushFactory", of<FishPushData>()},
    {"KeyframeAnimAttributeFactory", of<KeyframeAnimAttributeData>()},
    {"LightmapBakingArrayFactory", of<LightmapBakingArrayData>()},
    {"LightmapBakingFactory", of<LightmapBakingData>()},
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
    {"RoadBakingFactory", of<RoadBakingData>()},
    {"RoadChangeFactory", of<RoadChangeData>()},
    {"RoadIndependentCameraFactory", of<RoadIndependentCameraData>()},
    {"RoadSplineFactory", of<RoadSplineData>()},
    {"RoadShoulderMeshGeneratorFactory", of<RoadShoulderMeshGenerator>()},
    {"SegmentFactory", of<Segment>()},
    {"SidewallMeshGeneratorFactory", of<SidewallMeshGenerator>()},
    {"StoryControlFactory", of<StoryControlData>()},
    {"SwicthRoadModeFactory", of<SwitchRoadModeData>()},
    {"TrackChunkFactory", of<TrackChunk>()},
    {"TrackChunkStartPositionFactory", of<TrackChunkStartPosition>()},
    {"TrackMeshGeneratorFactory", of<TrackMeshGenerator>()},
    {"TrackWaypointFactory", of<TrackWaypoint>()},
    {"TrainModeTriggerFactory", of<TrainModeTriggerData>()},
    {"TrapControlFactory", of<TrapControlData>()},
    {"TriggerTargetFactory", of<TriggerTargetData>()},
    {"WaypointModifierFactory", of<WaypointModifier>()},
};

}  // namespace

// The span views the static table, so it stays valid and the caller owns nothing.
std::span<const RecordFactories::Entry> RecordFactories::all() {
  return kFactories;
}

// Gives nullptr for an unknown name, so the caller must test the result before using it.
const IDataSerializableFactory* RecordFactories::find(std::string_view name) {
  // The whole name must match, with the same case. SwitchRoadModeFactory therefore finds nothing,
  // while SwicthRoadModeFactory finds the factory of SwitchRoadModeData.
  for (const Entry& entry : kFactories)
    if (entry.name == name) return &entry.factory;
  return nullptr;
}

const char* RecordFactories::nameOf(const IDataSerializableFactory* factory) {
  // Compares addresses, not types, so another factory object for the same record would not match.
  // A null pointer matches no row and also ends in the empty text.
  for (const Entry& entry : kFactories)
    if (&entry.factory == factory) return entry.name;
  // The result is never null, so it can be used as text at once; test for an empty string to
  // notice an unlisted factory.
  return "";
}
