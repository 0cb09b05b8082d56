// Builds the sides of a road: walls below its edges, slopes beside it, or a cave around it.
#pragma once

#include "leveldata/format/IDataSerializable.h"
#include "leveldata/mesh/MeshGenerator.h"

enum class SidewallMeshGeneratorType { None, Wall, Cave, Empty, Hill };

class SidewallMeshGenerator : public MeshGenerator {
 public:
  static const Record description;
  static const Family family;
  explicit SidewallMeshGenerator(SidewallMeshGeneratorType type = SidewallMeshGeneratorType::None,
                                 RunningTexture* texture = nullptr)
      : MeshGenerator(texture), type(type) {}

  // The distance between the edges of the road and its sides: outward, and up.
  void Offset(Vec2 left, Vec2 right) { offset_left = left, offset_right = right; }

  const SidewallMeshGeneratorType type;
  Vec2 offset_left{0}, offset_right{0};
};

class SidewallMeshGeneratorEmpty : public SidewallMeshGenerator {
 public:
  SidewallMeshGeneratorEmpty() : SidewallMeshGenerator(SidewallMeshGeneratorType::Empty) {}
};

using SidewallMeshGeneratorFactory = DefaultDataSerializableFactory<SidewallMeshGenerator>;
