// A road from edge to edge over its two profile points. Rivers get a finer surface to look at, which can
// move, and the plain one to walk on.
#pragma once

#include "leveldata/mesh/TrackMeshGenerator.h"

class TrackMeshGeneratorDefault : public TrackMeshGenerator {
 public:
  TrackMeshGeneratorDefault() : TrackMeshGenerator(TrackMeshGeneratorType::Default, &texture) {}

  // Where the plain surface of a river goes; without it, into the same mesh as the fine one.
  void SetColliderMeshCollider(MeshBuilder* builder) { m_colliderMeshBuilder = builder; }

 protected:
  void build(const ChunkMesh& mesh) override;

 private:
  void buildStrip(const ChunkMesh& mesh) const;
  void buildRiver(const ChunkMesh& mesh) const;

  static inline RunningTexture texture;
  MeshBuilder* m_colliderMeshBuilder = nullptr;
};
