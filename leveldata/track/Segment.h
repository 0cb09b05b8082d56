// A piece of road as one file holds it: its chunks, and the schemes of obstacles and of scenery to choose
// from.
//
//   segment->Init(0);
//   while (segment->HasNextChunk())
//     if (auto chunk = segment->GetNextChunk()) ...
//
// Every pass hands out copies, so one segment builds any number of roads.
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

  void Init(int randomSeed);  // back to the first chunk

  virtual bool HasNextChunk() const { return true; }
  virtual std::shared_ptr<TrackChunk> GetNextChunk() { return {}; }  // none ends the road
  virtual std::span<const ObstacleGroupData> GetObstacles() const { return {}; }
  virtual std::span<const BuildGroupData> GetBuilds() const { return {}; }

  const SegmentType type;
  float probability = 0;  // for those who choose among segments; the roads of a run don't
  std::string id;         // the name of its file, set by whoever loads it

 protected:
  virtual void OnInit() {}
  RandomGenerator rnd;
};

using SegmentFactory = DefaultDataSerializableFactory<Segment>;
