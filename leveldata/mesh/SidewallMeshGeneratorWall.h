// Hangs from both edges of the road. Where it begins, ends or changes its height, faces across the road close
// it.
#pragma once

#include "leveldata/mesh/SidewallMeshGenerator.h"

class SidewallMeshGeneratorWall : public SidewallMeshGenerator {
 public:
  static const Record description;
  SidewallMeshGeneratorWall() : SidewallMeshGenerator(SidewallMeshGeneratorType::Wall, &texture) {}

  float sideWallHeight = 200;

 protected:
  void OnEndGeneratorType(const MeshGenerator& next, const ChunkMesh& mesh) override;
  void OnStartGeneratorType(const MeshGenerator* last, const ChunkMesh& mesh) override;
  void build(const ChunkMesh& mesh) override;

 private:
  bool isAsHighAs(const MeshGenerator* other) const;
  AtlasPart part(const TrackMaterial& material) const;
  void addCap(const ChunkMesh& mesh, TriangleOrder order) const;

  static inline RunningTexture texture;
};
