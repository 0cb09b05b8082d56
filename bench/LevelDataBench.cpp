/*
 * Times two steps of preparing a road: reading a large scheme back from its serialised bytes, and
 * interpolating between four waypoints. The inputs are made before the loops, so neither writing
 * the bytes nor filling the records counts.
 */
#include <benchmark/benchmark.h>

#include "leveldata/format/DataSerializer.h"
#include "leveldata/records/ObstacleGroupData.h"
#include "leveldata/track/WaypointInterpolator.h"

namespace {

// A road with as many records as the fullest ones of the game.
ObstacleGroupData busyScheme() {
  ObstacleGroupData scheme;
  scheme.obstacleInfoList.resize(300);
  for (ObstacleComponentFieldInfoData& obstacle : scheme.obstacleInfoList) {
    obstacle.splineNodePos.resize(5);
    obstacle.idleAnimNames = {"idle", "look around"};
  }
  // `assign` stores copies, so each level has to be filled before it goes into the next. This
  // gives 5 fields of 4 waves of 6 enemies, 120 in all.
  EnemyContainerData wave;
  wave.enemys.resize(6);
  EnemyFieldData field;
  field.enemyWaves.assign(4, wave);
  scheme.enemyFields.assign(5, field);
  scheme.pickupGroups.resize(40);
  return scheme;
}

void readScheme(benchmark::State& state) {
  std::string bytes = DataSerializer::Serialize(busyScheme());
  const auto& factory = DefaultDataSerializableFactory<ObstacleGroupData>::Instance;
  for (auto _ : state) benchmark::DoNotOptimize(DataSerializer::Deserialize(bytes, factory));
  // With the bytes of all rounds, the report can show a rate in bytes a second.
  state.SetBytesProcessed(state.iterations() * bytes.size());
}
BENCHMARK(readScheme)->Unit(benchmark::kMicrosecond);

void interpolateChunk(benchmark::State& state) {
  TrackWaypoint road[4];
  for (int i = 0; i < 4; ++i) road[i].position = {0, 0, i * 100.f}, road[i].rotation = Quat::none();
  const auto& interpolator =
      WaypointInterpolatorFactory::GetInterpolator(WaypointInterpolatorType::三次插值样条曲线);
  for (auto _ : state) benchmark::DoNotOptimize(interpolator.Generate(road, 8));
}
BENCHMARK(interpolateChunk)->Unit(benchmark::kMicrosecond);

}  // namespace
