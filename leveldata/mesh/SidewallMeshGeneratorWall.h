// A wall below each edge of the road. Where the walls begin, end or change their height, a face across the road closes
// the space between them.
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
