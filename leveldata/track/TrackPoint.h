// A waypoint as the mesh generators need it: its points and directions, all relative to the chunk.
#pragma once

#include <span>

#include "leveldata/track/TrackWaypoint.h"

struct TrackPoint {
  Vec3 left{0}, right{0};  // the edges of the road
  Vec3 normal{0}, tangent{0};
  Vec3 leftSegment{0}, rightSegment{0};
  float height = 0;
  Rgba8 trackColor, sidewallColor;

  TrackPoint() = default;
  explicit TrackPoint(const TrackWaypoint& waypoint);

  Vec3 position() const { return left + (right - left) * 0.5f; }
  float width() const { return length(right - left); }
  Vec3 forward() const;  // against the direction of travel

  // Vectors from an edge to a point beside the road. `offset` is the distance outward and the height.
  Vec3 beyondLeft(Vec2 offset) const { return normal * offset.y - tangent * offset.x; }
  Vec3 beyondRight(Vec2 offset) const { return normal * offset.y + tangent * offset.x; }
};

enum class TrackPointGeneratorType { None, Default };

class TrackPointGenerator {
 public:
  explicit TrackPointGenerator(TrackPointGeneratorType type) : type(type) {}
  virtual ~TrackPointGenerator() = default;
  virtual std::vector<TrackPoint> GeneratePoints(std::span<const TrackWaypoint>) const { return {}; }

  const TrackPointGeneratorType type;
};

class TrackPointGeneratorDefault : public TrackPointGenerator {
 public:
  TrackPointGeneratorDefault() : TrackPointGenerator(TrackPointGeneratorType::Default) {}
  std::vector<TrackPoint> GeneratePoints(std::span<const TrackWaypoint> waypoints) const override {
    return GeneratePointsDefault(waypoints);
  }
  static std::vector<TrackPoint> GeneratePointsDefault(std::span<const TrackWaypoint> waypoints);
};

struct TrackPointGeneratorFactory {
  static std::unique_ptr<TrackPointGenerator> GetGenerator(TrackPointGeneratorType type);
};
