/*
 * Strings chunks together into a road. `GetNextChunk` takes chunks from the current segment until
 * it runs out, then asks the derived class for another; straight chunks bypass the segments. Both
 * ways end in `CreateChunkBehavior`, which numbers the chunk, fits it to the last one and shows it
 * with an object from the pool.
 */
#include "leveldata/track/TrackGenerator.h"

#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/scene/Class.h"
#include "leveldata/track/Segment.h"
#include "leveldata/track/TrackChunk.h"
#include "leveldata/track/TrackChunkBehavior.h"
#include "leveldata/track/TrackChunkBehaviorPool.h"

const Class TrackGenerator::description = Class::of<TrackGenerator>("TrackGenerator");

void TrackGenerator::Reset(int nextChunkId) {
  m_nextChunkId = nextChunkId;
  m_distanceCounter = 0;
  createdCoins = 0;
  m_currentSegment = nullptr;
  // Starting again from the same seed makes the random numbers repeat. `OnReset` comes last, so a
  // derived class finds everything already reset.
  SetRandomSeed(m_randomSeed);
  OnReset();
}

void TrackGenerator::SetRandomSeed(int seed) {
  m_randomSeed = seed;
  m_segmentSelector.Init(seed);
  rndMisc.Init(seed);
}

void TrackGenerator::RandomizeSeed() {
  SetRandomSeed(int(Clock::wallTicks() / (Clock::kTicksPerSecond / 1000)));
}

Ref<TrackChunkBehavior> TrackGenerator::GetNextChunk(
    const TrackChunk* lastChunk, Vec3 defaultPosition, const Quat& defaultRotation) {
  if (!m_currentSegment || !m_currentSegment->HasNextChunk()) {
    m_currentSegment = SelectSegmentGenerator();
    if (!m_currentSegment) return {};
    // The segment gets its seed from the generator that `rndMisc` does not touch.
    m_currentSegment->Init(m_segmentSelector.randomSeed());
  }
  std::shared_ptr<TrackChunk> chunk = m_currentSegment->GetNextChunk();
  if (!chunk) {
    Console::error("Segment generator returned a null chunk!!");
    return {};
  }
  chunk->segment = m_currentSegment;
  if (!m_currentSegment->id.empty()) chunk->debugInfo.segmentId = m_currentSegment->id;
  return CreateChunkBehavior(chunk, lastChunk, defaultPosition, defaultRotation);
}

TrackChunkBehavior& TrackGenerator::GetStraightChunk(
    float chunkLength, const TrackChunk* lastChunk, Vec3 defaultPosition, const Quat& defaultRotation) {
  return CreateChunkBehavior(
      TrackChunk::GetStraightChunk(chunkLength, nullptr), lastChunk, defaultPosition, defaultRotation);
}

TrackChunkBehavior& TrackGenerator::CreateChunkBehavior(
    std::shared_ptr<TrackChunk> chunk, const TrackChunk* lastChunk, Vec3 defaultPosition,
    const Quat& defaultRotation) {
  chunk->id = m_nextChunkId++;
  // Must come before `layOut`, which calculates the waypoints in between from the stored ones.
  chunk->MatchLastChunkLastWaypoint(lastChunk);
  // Each length is cut to a whole number before it is added: two chunks of 12.7 count as 24, not
  // 25.
  if (chunk->layOut(lastChunk, defaultPosition, defaultRotation)) m_distanceCounter += int(chunk->Length());

  TrackChunkBehavior& behavior = TrackChunkBehaviorPool::Instance()->GetInstance();
  std::string name = std::to_string(chunk->id);
  if (m_currentSegment) name += "-" + m_currentSegment->id;
  behavior.object().setName(name);
  behavior.Init(chunk, TrackPointGeneratorDefault(), lastChunk);
  return behavior;
}
