// Builds an endless road, one chunk at each call. A derived class chooses the segments; this class itself can only build
// straight chunks.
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
  int DistanceCounter() const { return m_distanceCounter; }  // length of the road so far, without fractions

  // Answers none at the end of the road.
  Ref<TrackChunkBehavior> GetNextChunk(const TrackChunk* lastChunk, Vec3 defaultPosition = Vec3(0),
                                       const Quat& defaultRotation = Quat::none());
  TrackChunkBehavior& GetStraightChunk(float chunkLength, const TrackChunk* lastChunk, Vec3 defaultPosition,
                                       const Quat& defaultRotation);

 protected:
  static constexpr int SPECIAL_ITEM_SELECTION_TRIES = 5;  // attempts to find a fitting item

  virtual void OnInit() {}
  virtual void OnReset() {}
  virtual std::shared_ptr<Segment> SelectSegmentGenerator() { return {}; }

  // Random numbers for objects on the road. They are separate, so that placing objects does not change the road itself.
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
