// The bands along the outside of a road. Its material lists them, and each becomes a mesh of its own.
#pragma once

#include "leveldata/format/IDataSerializable.h"
#include "leveldata/mesh/MeshGenerator.h"

enum class RoadShoulderMeshGeneratorType { None, Default };

class RoadShoulderMeshGenerator : public MeshGenerator {
 public:
  static const Record description;
  static const Family family;
  explicit RoadShoulderMeshGenerator(RoadShoulderMeshGeneratorType type = RoadShoulderMeshGeneratorType::None,
                                     RunningTexture* texture = nullptr)
      : MeshGenerator(texture), type(type) {}

  const RoadShoulderMeshGeneratorType type;
};

using RoadShoulderMeshGeneratorFactory = DefaultDataSerializableFactory<RoadShoulderMeshGenerator>;

// One band of a material, and where it begins: outward from the edge of the road, and up.
struct RoadShoulderBand {
  bool isLeftShoulder;
  Vec2 offset;
  int textureIndex;  // in its side's list
};

struct RoadShoulders {
  std::vector<RoadShoulderBand> bands;  // left ones first, each side from the road outward
  Vec2 leftEnd{0}, rightEnd{0};         // where side walls begin

  static RoadShoulders of(const TrackMaterial& material);
};

class RoadShoulderMeshGeneratorDefult : public RoadShoulderMeshGenerator {
 public:
  RoadShoulderMeshGeneratorDefult()
      : RoadShoulderMeshGenerator(RoadShoulderMeshGeneratorType::Default, &texture) {}

  void SetRoadShoulderAttribute(const RoadShoulderBand& band) { m_band = band; }  // for the next mesh

 protected:
  void build(const ChunkMesh& mesh) override;

 private:
  static inline RunningTexture texture;
  RoadShoulderBand m_band{};
};
