// What flanks a road: walls below its edges, banks beside it, or a cave around it.
#pragma once

#include "leveldata/format/IDataSerializable.h"
#include "leveldata/mesh/MeshGenerator.h"

enum class SidewallMeshGeneratorType { None, Wall, Cave, Empty, Hill };

class SidewallMeshGenerator : public MeshGenerator {
 public:
  static const Record description;
  static const Family family;
  explicit SidewallMeshGenerator(SidewallMeshGeneratorType type = SidewallMeshGeneratorType::None)
      : type(type) {}

  // Where the sides begin: outward from the edges of the road, and up.
  void Offset(Vec2 left, Vec2 right) { offset_left = left, offset_right = right; }

  const SidewallMeshGeneratorType type;
  Vec2 offset_left{0}, offset_right{0};
};

using SidewallMeshGeneratorFactory = DefaultDataSerializableFactory<SidewallMeshGenerator>;

// Hangs from both edges of the road. Where it begins, ends or changes its height, faces across the road close it.
class SidewallMeshGeneratorWall : public SidewallMeshGenerator {
 public:
  static const Record description;
  SidewallMeshGeneratorWall() : SidewallMeshGenerator(SidewallMeshGeneratorType::Wall) {}

  static RunningTexture texture;
  float sideWallHeight = 200;

 protected:
  void OnEndGeneratorType(const MeshGenerator& next, const ChunkMesh& mesh) override;
  void OnStartGeneratorType(const MeshGenerator* last, const ChunkMesh& mesh) override;
  void build(const ChunkMesh& mesh) override;

 private:
  bool isAsHighAs(const MeshGenerator* other) const;
  AtlasPart part(const TrackMaterial& material) const;
  void addCap(const ChunkMesh& mesh, TriangleOrder order) const;
};

// Rises outward from both edges. Its length grows or shrinks from that of the bank before it.
class SidewallMeshGeneratorHill : public SidewallMeshGenerator {
 public:
  static const Record description;
  SidewallMeshGeneratorHill() : SidewallMeshGenerator(SidewallMeshGeneratorType::Hill) {}

  static RunningTexture texture;
  float sidewallLength = 200;
  float sidewallAngle = 15;  // degrees
  float sidewallLengthFrom = 200;

 protected:
  void OnStartGeneratorType(const MeshGenerator* last, const ChunkMesh& mesh) override;
  void build(const ChunkMesh& mesh) override;
};

// Two walls on the edges of the road, and a ridged roof.
class SidewallMeshGeneratorCave : public SidewallMeshGenerator {
 public:
  static const Record description;
  SidewallMeshGeneratorCave() : SidewallMeshGenerator(SidewallMeshGeneratorType::Cave) {}

  static RunningTexture texture;
  float roofWidthPercent = 1;  // 1: the walls stand straight; 0: they meet above the middle
  float roofHeight = 5;        // of the ridge above the walls
  bool isTopCenter = false;    // otherwise the shoulders move the ridge

 protected:
  void OnStartGeneratorType(const MeshGenerator* last, const ChunkMesh& mesh) override;
  void build(const ChunkMesh& mesh) override;
};

class SidewallMeshGeneratorEmpty : public SidewallMeshGenerator {
 public:
  SidewallMeshGeneratorEmpty() : SidewallMeshGenerator(SidewallMeshGeneratorType::Empty) {}
};
