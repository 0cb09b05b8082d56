/*
 * Replays the road from the segment and draws its chunks in order while the scene is edited and
 * the "Chunks" child is active itself. Each chunk is first matched to the chunk before it, then
 * laid out, then drawn, and each step needs the result of the one before. The previews outlive the
 * frame and are found by the chunk's index.
 */
#include "leveldata/editor/SegmentGeneratorEditorBehavior.h"

#include "engine/scene/Class.h"
#include "engine/scene/EditedScene.h"
#include "leveldata/track/TrackChunk.h"

const Class SegmentGeneratorEditorBehavior::description =
    Class::of<SegmentGeneratorEditorBehavior, DataSerializableBehavior>("SegmentGeneratorEditorBehavior")
        .field("testRandomSeed", &SegmentGeneratorEditorBehavior::testRandomSeed)
        .operation("CreateProxyObjects", &SegmentGeneratorEditorBehavior::ShowTree);

IDataSerializable SegmentGeneratorEditorBehavior::GetDataSerializable() {
  return segmentGenerator ? IDataSerializable(segmentGenerator) : IDataSerializable();
}

// The segment answers copies of its chunks, so the look at a road changes nothing of it.
void SegmentGeneratorEditorBehavior::onLateFrame() {
  DataSerializableBehavior::onLateFrame();
  Ref<Object> chunks = object().find("Chunks");
  if (!EditedScene::isOn() || !segmentGenerator || !chunks || !chunks->isActiveSelf()) return;
  // Starts the segment again with the same seed, so that each pass begins at the first chunk.
  segmentGenerator->Init(testRandomSeed);
  std::shared_ptr<TrackChunk> last;
  for (int i = 0; i < kMostChunks && segmentGenerator->HasNextChunk(); ++i) {
    std::shared_ptr<TrackChunk> chunk = segmentGenerator->GetNextChunk();
    if (!chunk || !chunk->IsValid()) break;
    chunk->MatchLastChunkLastWaypoint(last.get());
    if (!chunk->layOut(last.get(), object().position(), object().rotation())) break;
    // One new preview is enough, since i rises by one. Previews beyond a shorter road stay for
    // later.
    if (i == std::ssize(m_chunks)) m_chunks.emplace_back();
    m_chunks[i].DrawTrack(*chunk, last.get());
    last = chunk;
  }
}
