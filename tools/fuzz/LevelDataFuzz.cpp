/*
 * Reads bytes as level data in two ways, then writes the resulting road, reads it back and lays it
 * out. Damaged input may end a step with a runtime error, but a road that was read must survive
 * the round trip.
 */
#include "tools/fuzz/LevelDataFuzz.h"

#include "leveldata/format/DataObject.h"
#include "leveldata/format/DataSerializer.h"
#include "leveldata/format/DataSerializerPool.h"
#include "leveldata/track/Segment.h"
#include "leveldata/track/TrackChunk.h"

namespace {

constexpr int kResolution = 8;
const auto& kSegments = SegmentFactory::Instance;

// For damaged bytes the reader throws a runtime error. Any other error is a fault of the reader.
template <class Call>
void mayBeDamaged(Call call) {
  try {
    call();
  } catch (const std::runtime_error&) {
  }
}

void layOut(Segment& segment) {
  segment.Init(0);
  while (segment.HasNextChunk()) {
    std::shared_ptr<TrackChunk> chunk = segment.GetNextChunk();
    if (!chunk) return;
    chunk->InitPosition(nullptr);
    chunk->Init(kResolution);
  }
}

}  // namespace

void tryLevelData(std::string_view bytes) {
  mayBeDamaged([&] { DataObject::FromBytes(bytes); });
  // Runs even after a failed read, whose error is already caught, so the next reader starts with
  // its objects returned.
  DataSerializerPool::ReturnAllAllocatedObjects();

  IDataSerializable record;
  mayBeDamaged([&] { record = DataSerializer::Deserialize(bytes, kSegments); });
  if (!record) return;
  std::string written = DataSerializer::Serialize(record, &kSegments);
  bool hasTooManyTexts = written.empty();
  if (hasTooManyTexts) return;
  // Compares two written texts, not the input. This read is unguarded: what the serializer wrote
  // must be readable.
  if (DataSerializer::Serialize(DataSerializer::Deserialize(written, kSegments), &kSegments) != written)
    throw std::logic_error("the road reads back as another one");
  // Comes last, so that nothing it changes in the segment can reach the comparison.
  mayBeDamaged([&] { layOut(*record.as<Segment>()); });
}
