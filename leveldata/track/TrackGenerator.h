// Builds a road chunk by chunk, for as long as it is asked. Derive it to say which segments come next; alone
// it only makes straight roads.
#pragma once

#include "core/toolkit/RandomGenerator.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class Segment;
class TrackChunk;
class TrackChunkBehavior;

class TrackGenerator : public Component {
 public:
  static const Class description;

  void Init() { OnInit(); }
  void Reset(int nextChunkId);
  void SetRandomSeed(int seed);
  void RandomizeSeed();
  int DistanceCounter() const { return m_distanceCounter; }  // whole units built so far

  // None at the end of the road.
  Ref<TrackChunkBehavior> GetNextChunk(const TrackChunk* lastChunk, Vec3 defaultPosition = Vec3(0),
                                       const Quat& defaultRotation = Quat::none());
  TrackChunkBehavior& GetStraightChunk(float chunkLength, const TrackChunk* lastChunk, Vec3 defaultPosition,
                                       const Quat& defaultRotation);

 protected:
  static constexpr int SPECIAL_ITEM_SELECTION_TRIES = 5;  // to find one that fits

  virtual void OnInit() {}
  virtual void OnReset() {}
  virtual std::shared_ptr<Segment> SelectSegmentGenerator() { return {}; }

  // For what stands on the road: it draws apart, so that the road stays the same whatever is placed.
  RandomGenerator rndMisc;
  int createdCoins = 0;  // since the last reset

 private:
  TrackChunkBehavior& CreateChunkBehavior(std::shared_ptr<TrackChunk> chunk, const TrackChunk* lastChunk,
                                          Vec3 defaultPosition, const Quat& defaultRotation);

  int m_randomSeed = 0;
  int m_nextChunkId = 0;
  int m_distanceCounter = 0;
  std::shared_ptr<Segment> m_currentSegment;
  RandomGenerator m_segmentSelector;
};
