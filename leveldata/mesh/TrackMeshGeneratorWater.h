// Open water, which may be one single face.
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
