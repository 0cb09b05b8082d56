// The surface that the hero walks on.
#pragma once

#include "leveldata/format/IDataSerializable.h"
#include "leveldata/mesh/MeshGenerator.h"

enum class TrackMeshGeneratorType { None, Default, Empty, Water };

class TrackMeshGenerator : public MeshGenerator {
 public:
  static const Record description;
  static const Family family;
  explicit TrackMeshGenerator(TrackMeshGeneratorType type = TrackMeshGeneratorType::None) : type(type) {}

  const TrackMeshGeneratorType type;
  float probability = 1;  // stored, and without effect
};

using TrackMeshGeneratorFactory = DefaultDataSerializableFactory<TrackMeshGenerator>;

// A road from edge to edge over its two profile points. Rivers get a finer surface to look at, which can move, and
// the plain one to walk on.
class TrackMeshGeneratorDefault : public TrackMeshGenerator {
 public:
  TrackMeshGeneratorDefault() : TrackMeshGenerator(TrackMeshGeneratorType::Default) {}

  // Where the plain surface of a river goes; without it, into the same mesh as the fine one.
  void SetColliderMeshCollider(MeshBuilder* builder) { m_colliderMeshBuilder = builder; }

  static RunningTexture texture;

 protected:
  void OnStartGeneratorType(const MeshGenerator* last, const ChunkMesh&) override;
  void build(const ChunkMesh& mesh) override;

 private:
  static void buildStrip(const ChunkMesh& mesh);
  static void buildRiver(const ChunkMesh& mesh);

  MeshBuilder* m_colliderMeshBuilder = nullptr;
};

// Open water, which may be one single face.
class TrackMeshGeneratorWater : public TrackMeshGenerator {
 public:
  TrackMeshGeneratorWater() : TrackMeshGenerator(TrackMeshGeneratorType::Water) {}

  static RunningTexture texture;

 protected:
  void OnStartGeneratorType(const MeshGenerator* last, const ChunkMesh&) override;
  void build(const ChunkMesh& mesh) override;
};

class TrackMeshGeneratorEmpty : public TrackMeshGenerator {
 public:
  TrackMeshGeneratorEmpty() : TrackMeshGenerator(TrackMeshGeneratorType::Empty) {}
};
