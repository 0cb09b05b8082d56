// A surface with four vertices for each track point: its edges and its two segment points. A river has two surfaces: a
// fine one for its waves, which is visible, and the simple one, on which figures stand.
#pragma once

#include "leveldata/mesh/TrackMeshGenerator.h"

class TrackMeshGeneratorDefault : public TrackMeshGenerator {
 public:
  TrackMeshGeneratorDefault() : TrackMeshGenerator(TrackMeshGeneratorType::Default, &texture) {}

  // Receives the simple surface of a river. Without it, both surfaces are in the same mesh.
  void SetColliderMeshCollider(MeshBuilder* builder) { m_colliderMeshBuilder = builder; }

 protected:
  void build(const ChunkMesh& mesh) override;

 private:
  void buildStrip(const ChunkMesh& mesh) const;
  void buildRiver(const ChunkMesh& mesh) const;

  static inline RunningTexture texture;
  MeshBuilder* m_colliderMeshBuilder = nullptr;
};
