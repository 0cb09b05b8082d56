/*
 * Times how a straight chunk of road becomes meshes, for several generators and materials, and how
 * its waypoints are interpolated. `meshOfAChunk` prepares chunk, points and material once and then
 * generates into the same builder in each round.
 */
#include <benchmark/benchmark.h>

#include "engine/Engine.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "leveldata/mesh/SidewallMeshGeneratorCave.h"
#include "leveldata/mesh/SidewallMeshGeneratorWall.h"
#include "leveldata/mesh/TrackMaterial.h"
#include "leveldata/mesh/TrackMeshGeneratorDefault.h"
#include "leveldata/track/TrackChunk.h"

namespace {

// Builds all meshes of a chunk of 800 units. The result is in vertices a second.
void meshOfAChunk(benchmark::State& state, MeshGenerator&& generator, TrackMaterialType type) {
  auto chunk = TrackChunk::GetStraightChunk(800, nullptr);
  // Has to come before the points, which are made from the interpolated waypoints.
  chunk->Init(8);
  auto points = TrackPointGeneratorDefault::GeneratePointsDefault(chunk->interpolatedWaypoints);
  auto& material = Object::create("Material").add<TrackMaterial>();
  material.type = type;
  MeshBuilder builder;
  for (auto _ : state) {
    builder.CreateNewMesh();
    generator.GenerateMesh({builder, points, material}, nullptr);
  }
  // The builder holds the last mesh here. Every round has the same input, so its vertex count
  // serves for all of them.
  state.SetItemsProcessed(state.iterations() * builder.vertices.size());
  Engine::clear();
}
BENCHMARK_CAPTURE(meshOfAChunk, road, TrackMeshGeneratorDefault(), TrackMaterialType::Snow);
BENCHMARK_CAPTURE(meshOfAChunk, river, TrackMeshGeneratorDefault(), TrackMaterialType::River);
BENCHMARK_CAPTURE(meshOfAChunk, walls, SidewallMeshGeneratorWall(), TrackMaterialType::Snow);
BENCHMARK_CAPTURE(meshOfAChunk, cave, SidewallMeshGeneratorCave(), TrackMaterialType::Snow);

void interpolatedChunk(benchmark::State& state) {
  auto chunk = TrackChunk::GetStraightChunk(800, nullptr);
  // The chunk is reused, so the time does not include creating it.
  for (auto _ : state) chunk->Init(8);
}
BENCHMARK(interpolatedChunk);

}  // namespace
