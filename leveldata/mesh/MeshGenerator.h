// The base of all generators of road meshes. Each builds one kind of mesh for a chunk, with a row of vertices for each
// track point. Where two chunks meet, both generators can add an end face.
#pragma once

#include <span>

#include "leveldata/mesh/RoadTexture.h"
#include "leveldata/track/TrackPoint.h"

class TrackMaterial;

// What a generator needs to build one mesh.
struct ChunkMesh {
  MeshBuilder& builder;
  std::span<const TrackPoint> trackPoints;  // at least two
  const TrackMaterial& trackMaterial;
};

class MeshGenerator {
 public:
  // All generators of one kind use the same `texture`; it is none for kinds without one.
  explicit MeshGenerator(RunningTexture* texture) : m_texture(texture) {}
  virtual ~MeshGenerator() = default;

  // `last` is the generator of the chunk before, or none. Two chunks can have the same generator.
  void GenerateMesh(const ChunkMesh& mesh, MeshGenerator* last);

 protected:
  virtual void OnEndGeneratorType(const MeshGenerator& /*next*/, const ChunkMesh& /*mesh of the next*/) {}
  virtual void OnStartGeneratorType(const MeshGenerator* /*last*/, const ChunkMesh&) {}
  virtual void build(const ChunkMesh&) {}

  // Starts a strip. Its texture is as long as `textureLength` on the road.
  StripTexture startStrip(const ChunkMesh& mesh, const MeshBuilder::Strip& strip, const AtlasPart& part,
                          float textureLength, int trackPointsPerRow = 1) const;

 private:
  RunningTexture* m_texture;
};
