#include "engine/render/solids/TubeRings.h"

#include <glm/gtx/spline.hpp>

namespace {

constexpr int kRingsPerPoint = 3, kRingsPerEnd = 2;
constexpr float kPoint = 0.02f;  // an end as thin as this is pointed
// A ring that changes the tube by less than this share of its radius is left out.
constexpr float kUnseen = 0.04f;

float radiusAt(const std::vector<float>& radii, float share) {
  float place = share * float(radii.size() - 1);
  std::size_t i = std::min(std::size_t(place), radii.size() - 1), next = std::min(i + 1, radii.size() - 1);
  float way = place - float(i);
  return blend(radii[i], radii[next], way * way * (3 - 2 * way));
}

Vec3 pointAt(const std::vector<Vec3>& points, float share) {
  int last = int(points.size()) - 1, i = std::min(int(share * float(last)), last - 1);
  auto point = [&](int index) { return points[std::clamp(index, 0, last)]; };
  return glm::catmullRom(point(i - 1), point(i), point(i + 1), point(i + 2), share * float(last) - float(i));
}

// Each ring is turned as little as possible against the one before it, so that the tube is not twisted.
void turnTowards(TubeRing& ring, Vec3 along) {
  ring.along = along;
  ring.side = normalized(ring.side - along * glm::dot(ring.side, along));
  Vec3 top = glm::cross(along, ring.side);
  ring.top = glm::dot(top, ring.top) < 0 ? -top : top;
}

TubeRing firstRing(Vec3 along) {
  TubeRing ring;
  ring.side = std::abs(along.x) < 0.9f ? kRight : kForward;
  ring.top = kUp + kForward;  // whichever is possible
  turnTowards(ring, along);
  return ring;
}

// Whether the tube looks the same without the rings between these two.
bool isStraight(std::span<const TubeRing> rings, float error) {
  const TubeRing &first = rings.front(), &last = rings.back();
  return std::ranges::all_of(rings, [&](const TubeRing& ring) {
    float way = (ring.share - first.share) / std::max(last.share - first.share, 1e-6f);
    float gap = glm::distance(ring.centre, blend(first.centre, last.centre, way)) +
                std::abs(ring.radius - blend(first.radius, last.radius, way));
    return gap < std::max(kUnseen * ring.radius, error);
  });
}

std::vector<TubeRing> neededOf(std::span<const TubeRing> rings, float error) {
  std::vector<TubeRing> needed{rings.front()};
  for (std::size_t from = 0, to = 1; to < rings.size(); ++to) {
    bool goesOn = to + 1 < rings.size() && isStraight(rings.subspan(from, to + 2 - from), error);
    if (!goesOn) needed.push_back(rings[from = to]);
  }
  return needed;
}

}  // namespace

std::vector<TubeRing> tubeRings(const std::vector<Vec3>& points, const std::vector<float>& radii, Vec2 flat,
                                float error) {
  constexpr float kNear = 0.01f;
  std::vector<TubeRing> rings;
  int count = (int(points.size()) - 1) * kRingsPerPoint;
  for (int i = 0; i <= count; ++i) {
    float share = float(i) / float(count), before = std::max(share - kNear, 0.0f),
          after = std::min(share + kNear, 1.0f);
    Vec3 way = pointAt(points, after) - pointAt(points, before);
    TubeRing ring = rings.empty() ? firstRing(normalized(way)) : rings.back();
    turnTowards(ring, normalized(way));
    ring.centre = pointAt(points, share);
    ring.radius = radiusAt(radii, share);
    ring.lean = std::atan2(radiusAt(radii, before) - radiusAt(radii, after), length(way));
    ring.share = share;
    rings.push_back(ring);
  }
  rings = neededOf(rings, error);

  auto roundOff = [&](const TubeRing& end, float direction, float part) {
    TubeRing ring = end;
    ring.lean = direction * part * kPi / 2;
    ring.centre += ring.along * end.radius * std::min(flat.x, flat.y) * std::sin(ring.lean);
    ring.radius *= std::max(std::cos(ring.lean), 0.0f);
    return ring;
  };
  const TubeRing first = rings.front(), last = rings.back();
  constexpr float kCone = 0.29f;  // by how much of its radius a round end is off when it has one step
  auto stepsOf = [error](const TubeRing& end) {
    return end.radius < std::max(kPoint, error / kCone) ? 1 : kRingsPerEnd;
  };
  for (int i = 1, steps = stepsOf(first); i <= steps; ++i)
    rings.insert(rings.begin(), roundOff(first, -1, float(i) / float(steps)));
  for (int i = 1, steps = stepsOf(last); i <= steps; ++i)
    rings.push_back(roundOff(last, 1, float(i) / float(steps)));
  return rings;
}
