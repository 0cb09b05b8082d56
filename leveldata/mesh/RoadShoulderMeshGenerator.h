// Builds the shoulders: narrow bands along both edges of a road. The material lists them, and each band is a mesh.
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

// One band of a material. `offset` is the distance of its inner edge from the road: outward, and up.
struct RoadShoulderBand {
  bool isLeftShoulder;
  Vec2 offset;
  int textureIndex;  // index in `leftRoadShoulder` or `rightRoadShoulder` of the material
};

struct RoadShoulders {
  std::vector<RoadShoulderBand> bands;  // first the left ones; each side from the road outward
  Vec2 leftEnd{0}, rightEnd{0};         // distance of the outermost edges, where the side walls begin

  static RoadShoulders of(const TrackMaterial& material);
};

class RoadShoulderMeshGeneratorDefult : public RoadShoulderMeshGenerator {
 public:
  RoadShoulderMeshGeneratorDefult()
      : RoadShoulderMeshGenerator(RoadShoulderMeshGeneratorType::Default, &texture) {}

  // Chooses the band for the next mesh.
  void SetRoadShoulderAttribute(const RoadShoulderBand& band) { m_band = band; }

 protected:
  void build(const ChunkMesh& mesh) override;

 private:
  static inline RunningTexture texture;
  RoadShoulderBand m_band{};
};
