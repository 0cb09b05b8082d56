// A slope on each side that rises outward. At its start it is as long as that of the chunk before.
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
