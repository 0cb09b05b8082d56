// Builds the surface of the road, on which the hero walks.
#pragma once

#include "leveldata/format/IDataSerializable.h"
#include "leveldata/mesh/MeshGenerator.h"

enum class TrackMeshGeneratorType { None, Default, Empty, Water };

// The base class is itself the kind None, and the other kinds pass their own type up. The default
// and water kinds also pass the address of a static texture, so all generators of one kind share
// its state.
class TrackMeshGenerator : public MeshGenerator {
 public:
  static const Record description;
  static const Family family;
  explicit TrackMeshGenerator(TrackMeshGeneratorType type = TrackMeshGeneratorType::None,
                              RunningTexture* texture = nullptr)
      : MeshGenerator(texture), type(type) {}

  const TrackMeshGeneratorType type;
  float probability = 1;  // stored but not used
};

// Differs from the base only in its type: it passes no running texture and overrides no `build`.
class TrackMeshGeneratorEmpty : public TrackMeshGenerator {
 public:
  TrackMeshGeneratorEmpty() : TrackMeshGenerator(TrackMeshGeneratorType::Empty) {}
};

using TrackMeshGeneratorFactory = DefaultDataSerializableFactory<TrackMeshGenerator>;
