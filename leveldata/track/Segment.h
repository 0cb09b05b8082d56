// The road of one file: its chunks, its obstacle schemes and its scenery schemes. A run uses one scheme of each kind.
//
//   segment->Init(0);
//   while (segment->HasNextChunk())
//     if (auto chunk = segment->GetNextChunk()) ...
//
// `GetNextChunk` answers copies, so the same segment can be built many times.
#pragma once

#include <span>

#include "core/toolkit/RandomGenerator.h"
#include "leveldata/format/IDataSerializable.h"

class TrackChunk;
struct BuildGroupData;
struct ObstacleGroupData;

enum class SegmentType { None, Sequence };

class Segment {
 public:
  static const Record description;
  static const Family family;
  explicit Segment(SegmentType type = SegmentType::None) : type(type) {}
  virtual ~Segment() = default;

  void Init(int randomSeed);  // starts again at the first chunk

  virtual bool HasNextChunk() const { return true; }
  virtual std::shared_ptr<TrackChunk> GetNextChunk() { return {}; }  // none at the end of the road
  virtual std::span<const ObstacleGroupData> GetObstacles() const { return {}; }
  virtual std::span<const BuildGroupData> GetBuilds() const { return {}; }

  const SegmentType type;
  float probability = 0;  // for a random choice among segments; runs don't use it
  std::string id;         // the name of its file; whoever loads the file sets it

 protected:
  virtual void OnInit() {}
  RandomGenerator rnd;
};

using SegmentFactory = DefaultDataSerializableFactory<Segment>;
