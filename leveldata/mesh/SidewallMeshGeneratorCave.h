// Two walls on the edges of the road, and a ridged roof.
#pragma once

#include "leveldata/mesh/SidewallMeshGenerator.h"

class SidewallMeshGeneratorCave : public SidewallMeshGenerator {
 public:
  static const Record description;
  SidewallMeshGeneratorCave() : SidewallMeshGenerator(SidewallMeshGeneratorType::Cave, &texture) {}

  float roofWidthPercent = 1;  // 1: the walls stand straight; 0: they meet above the middle
  float roofHeight = 5;        // of the ridge above the walls
  bool isTopCenter = false;    // otherwise the shoulders move the ridge

 protected:
  void build(const ChunkMesh& mesh) override;

 private:
  static inline RunningTexture texture;
};
