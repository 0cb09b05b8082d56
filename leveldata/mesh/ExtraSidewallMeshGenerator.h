// Scenery around a road that can be there in addition to its side walls.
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

// Two walls and a roof around the road. Their size does not depend on the road, and they stay upright where it leans.
class ExtraSidewallMeshGeneratorBigCave : public ExtraSidewallMeshGenerator {
 public:
  static const Record description;
  ExtraSidewallMeshGeneratorBigCave()
      : ExtraSidewallMeshGenerator(ExtraSidewallMeshGeneratorType::BigCave, &texture) {}

  static constexpr int MESH_GENERATION_STEP = 4;  // builds a row of vertices at every fourth track point

  float width = 200;                  // from the middle of the road to each wall
  float heightAboveFloorMiddle = 30;  // height of the walls
  float heightAboveFloor = 100;       // height of the roof above the walls
  float heightBelowFloor = 300;

 protected:
  void build(const ChunkMesh& mesh) override;

 private:
  static inline RunningTexture texture;
};
