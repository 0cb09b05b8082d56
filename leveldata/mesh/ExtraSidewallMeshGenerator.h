// A second piece of scenery around a road that may have side walls too.
#pragma once

#include "leveldata/format/IDataSerializable.h"
#include "leveldata/mesh/MeshGenerator.h"

enum class ExtraSidewallMeshGeneratorType { None, BigCave };

class ExtraSidewallMeshGenerator : public MeshGenerator {
 public:
  static const Record description;
  static const Family family;
  explicit ExtraSidewallMeshGenerator(
      ExtraSidewallMeshGeneratorType type = ExtraSidewallMeshGeneratorType::None,
      RunningTexture* texture = nullptr)
      : MeshGenerator(texture), type(type) {}

  const ExtraSidewallMeshGeneratorType type;
};

using ExtraSidewallMeshGeneratorFactory = DefaultDataSerializableFactory<ExtraSidewallMeshGenerator>;

// A vault over the middle of the road, of its own size. It stays upright where the road slopes.
class ExtraSidewallMeshGeneratorBigCave : public ExtraSidewallMeshGenerator {
 public:
  static const Record description;
  ExtraSidewallMeshGeneratorBigCave()
      : ExtraSidewallMeshGenerator(ExtraSidewallMeshGeneratorType::BigCave, &texture) {}

  static constexpr int MESH_GENERATION_STEP = 4;  // track points from one row to the next

  float width = 200;                  // from the middle to each side
  float heightAboveFloorMiddle = 30;  // of the walls
  float heightAboveFloor = 100;       // of the ridge above the walls
  float heightBelowFloor = 300;

 protected:
  void build(const ChunkMesh& mesh) override;

 private:
  static inline RunningTexture texture;
};
