// Rises outward from both edges. Its length grows or shrinks from that of the bank before it.
#pragma once

#include "leveldata/mesh/SidewallMeshGenerator.h"

class SidewallMeshGeneratorHill : public SidewallMeshGenerator {
 public:
  static const Record description;
  SidewallMeshGeneratorHill() : SidewallMeshGenerator(SidewallMeshGeneratorType::Hill, &texture) {}

  float sidewallLength = 200;
  float sidewallAngle = 15;  // degrees
  float sidewallLengthFrom = 200;

 protected:
  void OnStartGeneratorType(const MeshGenerator* last, const ChunkMesh& mesh) override;
  void build(const ChunkMesh& mesh) override;

 private:
  static inline RunningTexture texture;
};
