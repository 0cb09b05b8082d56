// The surface of open water. Wide water of one colour is a single rectangle.
#pragma once

#include "leveldata/mesh/TrackMeshGenerator.h"

class TrackMeshGeneratorWater : public TrackMeshGenerator {
 public:
  TrackMeshGeneratorWater() : TrackMeshGenerator(TrackMeshGeneratorType::Water, &texture) {}

 protected:
  void build(const ChunkMesh& mesh) override;

 private:
  static inline RunningTexture texture;
};
