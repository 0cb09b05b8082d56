/*
 * Hands out the chunks of a road one by one, as copies, mirrored if the seed of `Init` says so.
 * The methods that look for a chunk use the same walk: they restart it with seed 0, lay out each
 * copy behind the one before and stop where they have their answer. They therefore move the
 * position that `GetNextChunk` goes on from, and a walk in progress needs a new `Init` after them.
 */
#include "leveldata/track/SegmentSequence.h"

#include "leveldata/format/DataSerializable.h"

const Record SegmentSequence::description =
    Record::of<SegmentSequence, Segment>("SegmentSequence")
        .field("chunks", &SegmentSequence::chunks)
        .mark(DataSerializable{.factory = &TrackChunkFactory::Instance, .editorName = "路段"})
        .field("obstacles", &SegmentSequence::obstacles)
        .mark(DataSerializable{.factory = &DefaultDataSerializableFactory<ObstacleGroupData>::Instance,
                               .editorName = "障碍方案"})
        .field("builds", &SegmentSequence::builds)
        .mark(DataSerializable{
            .factory = &DefaultDataSerializableFactory<BuildGroupData>::Instance, .editorName = "装饰方案"});

std::shared_ptr<SegmentSequence> SegmentSequence::GenerateStraightSegment(
    float len, const TrackChunk* chunkCopyLookFrom) {
  auto segment = std::make_shared<SegmentSequence>();
  segment->chunks.push_back(*TrackChunk::GetStraightChunk(len, chunkCopyLookFrom));
  return segment;
}

void SegmentSequence::OnInit() {
  m_chunkOffset = 0;
  m_currentFlip = SelectFlip();
}

bool SegmentSequence::SelectFlip() {
  // Always takes a random number, so that `flippable` does not change the later ones.
  return rnd.value() > 0.5f && flippable;
}

std::shared_ptr<TrackChunk> SegmentSequence::GetNextChunk() {
  if (!HasNextChunk()) return {};
  // Mirroring the copy keeps `chunks` as loaded; otherwise a second walk would turn the road back.
  std::shared_ptr<TrackChunk> chunk = chunks[m_chunkOffset].CloneConfiguration();
  if (m_currentFlip) chunk->Flip();
  chunk->debugInfo.chunkNumber = m_chunkOffset++;
  chunk->debugInfo.flipped = m_currentFlip;
  return chunk;
}

// Compares addresses, so a copy from `GetNextChunk` gives -1 even if its content is the same.
int SegmentSequence::GetFirstTrackChunkNumber(const TrackChunk& trackChunk) const {
  for (int i = 0; i < std::ssize(chunks); ++i)
    if (&chunks[i] == &trackChunk) return i;
  return -1;
}

std::shared_ptr<TrackChunk> SegmentSequence::GetTrackChunkByNumber(int chunkNumber, bool initWaypoints) {
  Init(0);
  std::shared_ptr<TrackChunk> previous;
  for (int i = 0; HasNextChunk(); ++i) {
    std::shared_ptr<TrackChunk> chunk = GetNextChunk();
    bool isUsable = chunk->layOut(previous.get());
    // With `initWaypoints` false, the wanted chunk itself may have too few waypoints, but those
    // before it may not, as they decide where it lies.
    if (i == chunkNumber) return isUsable || !initWaypoints ? chunk : nullptr;
    if (!isUsable) return nullptr;
    previous = chunk;
  }
  return nullptr;
}

std::shared_ptr<TrackChunk> SegmentSequence::FindClosestTrackChunk(Vec3 position, int& chunkNumber) {
  Init(0);
  chunkNumber = -1;
  std::shared_ptr<TrackChunk> previous, closest;
  float smallest = 0;
  for (int i = 0; HasNextChunk(); ++i) {
    std::shared_ptr<TrackChunk> chunk = GetNextChunk();
    if (!chunk->layOut(previous.get())) return chunkNumber = -1, nullptr;
    previous = chunk;

    TrackChunkHitInfo hit;
    if (!chunk->IsPointInside(position, hit)) continue;
    // Both points are in world space. Where chunks overlap, the one whose middle line is nearer
    // wins, and the earlier one at equal distance.
    float away = distance(hit.waypoint.position, position);
    if (closest && away >= smallest) continue;
    closest = chunk;
    chunkNumber = i;
    smallest = away;
  }
  return closest;
}

// Answers the first chunk that the box touches, not the nearest.
std::shared_ptr<TrackChunk> SegmentSequence::FindClosestTrackChunk(const Box& bounds, int& chunkNumber) {
  Init(0);
  std::shared_ptr<TrackChunk> previous;
  for (chunkNumber = 0; HasNextChunk(); ++chunkNumber) {
    std::shared_ptr<TrackChunk> chunk = GetNextChunk();
    if (!chunk->layOut(previous.get())) return nullptr;
    if (chunk->IntersectsBounds(bounds)) return chunk;
    previous = chunk;
  }
  chunkNumber = -1;
  return nullptr;
}
