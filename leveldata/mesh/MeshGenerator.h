// What the generators of a road's meshes have in common: each builds one kind of mesh for a chunk, one row of
// vertices for each track point, and may hand over to the generator of the next chunk.
#pragma once

#include <span>

#include "leveldata/mesh/RoadTexture.h"
#include "leveldata/track/TrackPoint.h"

class TrackMaterial;

// A mesh in the making.
struct ChunkMesh {
  MeshBuilder& builder;
  std::span<const TrackPoint> trackPoints;  // two at least
  const TrackMaterial& trackMaterial;
};

class MeshGenerator {
 public:
  // All generators of a kind share one running texture; some kinds have none.
  explicit MeshGenerator(RunningTexture* texture) : m_texture(texture) {}
  virtual ~MeshGenerator() = default;

  // `last` is the generator of the chunk before, where that is known. Two chunks may share one generator.
  void GenerateMesh(const ChunkMesh& mesh, MeshGenerator* last);

 protected:
  virtual void OnEndGeneratorType(const MeshGenerator& /*next*/, const ChunkMesh& /*mesh of the next*/) {}
  virtual void OnStartGeneratorType(const MeshGenerator* /*last*/, const ChunkMesh&) {}
  virtual void build(const ChunkMesh&) {}

  // Opens a strip. One pass of its texture covers `textureLength`, and each row so many track points.
  StripTexture startStrip(const ChunkMesh& mesh, const MeshBuilder::Strip& strip, const AtlasPart& part,
                          float textureLength, int trackPointsPerRow = 1) const;

 private:
  RunningTexture* m_texture;
};
