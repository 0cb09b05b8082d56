// Two walls on the edges of the road, and a roof that is highest in the middle.
#pragma once

#include "leveldata/mesh/SidewallMeshGenerator.h"

class SidewallMeshGeneratorCave : public SidewallMeshGenerator {
 public:
  static const Record description;
  SidewallMeshGeneratorCave() : SidewallMeshGenerator(SidewallMeshGeneratorType::Cave, &texture) {}

  float roofWidthPercent = 1;  // 1: the walls are vertical; 0: they meet above the middle of the road
  float roofHeight = 5;        // height of the middle of the roof above the walls
  bool isTopCenter = false;    // false: shoulders of different widths move the highest line of the roof

 protected:
  void build(const ChunkMesh& mesh) override;

 private:
  static inline RunningTexture texture;
};
