/*
 * Turns a laid-out chunk into two meshes, one for the road surface and one for everything beside
 * it, and draws both at the chunk's pose. The generators of the chunk write into two builders that
 * all previews share, while each preview keeps its own meshes for reuse. Shoulders come before
 * sidewalls, because the walls start where the shoulders end.
 */
#include "leveldata/editor/TrackPreview.h"

#include "engine/base/Console.h"
#include "engine/debug/Sketch.h"
#include "engine/render/Mesh.h"
#include "leveldata/mesh/ExtraSidewallMeshGenerator.h"
#include "leveldata/mesh/RoadShoulderMeshGenerator.h"
#include "leveldata/mesh/SidewallMeshGenerator.h"
#include "leveldata/mesh/TrackMaterialFactory.h"
#include "leveldata/mesh/TrackMeshGenerator.h"
#include "leveldata/track/TrackChunk.h"

namespace {

MeshBuilder sides, road;

// Draws what the builder has gathered. An empty builder is cleared and draws nothing, and the mesh
// pointer stays as it was.
void show(MeshBuilder& builder, std::shared_ptr<Mesh>& mesh, const TrackChunk& chunk,
          const Asset<Material>& look) {
  if (builder.IsEmpty()) return builder.Clear();
  mesh = builder.GetMesh();
  Sketch::mesh(mesh, chunk.position, chunk.rotation, look);
}

}  // namespace

// The chunk is const, but its generators are not: the shoulder attributes and the wall offset set
// here remain in them.
void TrackPreview::DrawTrack(const TrackChunk& chunk, const TrackChunk* lastChunk) {
  if (!chunk.IsValid()) return;
  if (!TrackMaterialFactory::Instance())
    return Console::warning("Track preview works only in 'InGame' scenes");
  Ref<TrackMaterial> material = TrackMaterialFactory::GetMaterialOrAny(chunk.trackType);
  auto points = TrackPointGeneratorDefault::GeneratePointsDefault(chunk.interpolatedWaypoints);
  // A strip needs at least two cross sections. This return comes before the shared builders are
  // touched.
  if (!material || points.size() < 2) return;

  sides.ReuseMesh(m_sides);
  road.ReuseMesh(m_road);
  // The pointer to member picks the same kind of generator from both chunks. The generator of the
  // last chunk is passed as null if that chunk or its generator is missing.
  auto generate = [&]<class Generator>(
                      MeshBuilder& builder, std::shared_ptr<Generator> TrackChunk::*generator) {
    if (chunk.*generator)
      (chunk.*generator)
          ->GenerateMesh({builder, points, *material}, lastChunk ? (lastChunk->*generator).get() : nullptr);
  };
  generate(road, &TrackChunk::trackMeshGenerator);
  RoadShoulders shoulders;
  // Shoulder generators of another class are not drawn, and the wall offsets then keep the
  // defaults of RoadShoulders.
  if (auto shoulder =
          std::dynamic_pointer_cast<RoadShoulderMeshGeneratorDefult>(chunk.roadShoulderMeshGenerator)) {
    shoulders = RoadShoulders::of(*material);
    for (const RoadShoulderBand& band : shoulders.bands) {
      // One generator makes all bands in turn, so the attribute must be set before each mesh.
      shoulder->SetRoadShoulderAttribute(band);
      shoulder->GenerateMesh({sides, points, *material}, nullptr);
    }
  }
  if (chunk.sidewallMeshGenerator) chunk.sidewallMeshGenerator->Offset(shoulders.leftEnd, shoulders.rightEnd);
  generate(sides, &TrackChunk::sidewallMeshGenerator);
  generate(sides, &TrackChunk::extraSidewallMeshGenerator);
  show(road, m_road, chunk, material->surfaceMaterial());
  show(sides, m_sides, chunk, material->material);
}
