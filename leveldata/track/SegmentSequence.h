// A segment with a list of chunks.
#pragma once

#include "leveldata/records/BuildGroupData.h"
#include "leveldata/records/ObstacleGroupData.h"
#include "leveldata/track/Segment.h"
#include "leveldata/track/TrackChunk.h"

class SegmentSequence : public Segment {
 public:
  static const Record description;
  SegmentSequence() : Segment(SegmentType::Sequence) {}
  static std::shared_ptr<SegmentSequence> GenerateStraightSegment(
      float len, const TrackChunk* chunkCopyLookFrom);

  std::vector<TrackChunk> chunks;
  std::vector<ObstacleGroupData> obstacles;
  std::vector<BuildGroupData> builds;
  bool flippable = false;  // half of the time, `Init` mirrors the whole road

  bool HasNextChunk() const override { return m_chunkOffset < std::ssize(chunks); }
  std::shared_ptr<TrackChunk> GetNextChunk() override;
  std::span<const ObstacleGroupData> GetObstacles() const override { return obstacles; }
  std::span<const BuildGroupData> GetBuilds() const override { return builds; }

  int GetFirstTrackChunkNumber(const TrackChunk& trackChunk) const;  // -1 when it is none of `chunks`
  int GetMaxChunkNumber() const { return int(chunks.size()); }

  // These lay out copies of the chunks, the first at the origin. They answer none when there is no such chunk, or when a
  // chunk before it has too few waypoints.
  std::shared_ptr<TrackChunk> GetTrackChunkByNumber(int chunkNumber, bool initWaypoints = true);
  std::shared_ptr<TrackChunk> FindClosestTrackChunk(Vec3 position, int& chunkNumber);
  std::shared_ptr<TrackChunk> FindClosestTrackChunk(const Box& bounds, int& chunkNumber);

 protected:
  void OnInit() override;

 private:
  bool SelectFlip();

  int m_chunkOffset = 0;
  bool m_currentFlip = false;
};
