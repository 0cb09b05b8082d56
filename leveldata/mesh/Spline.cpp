/*
 * Calculates a smooth curve and the straight lines between its points, and finds places on both by
 * distance. `Init` or `Reset` must come first, since they store the points. `m_lengths` serves
 * both searches: `GetPointAtLineDistance` expects straight lengths there, but
 * `GetPointAtCurveDistance` expects those that `CalculateLengthInSegment` writes over them, piece
 * by piece.
 */
#include "leveldata/mesh/Spline.h"

#include "engine/scene/Class.h"

namespace {

constexpr int kChords = 10;  // straight lines that replace a piece of the curve when its length is calculated

}  // namespace

const Class Spline::description = Class::of<Spline>("Spline").field("nodes", &Spline::nodes);

// Copies the positions, so a node that moves later changes the points only after another `Init`.
void Spline::Init() {
  std::vector<Vec3> points;
  for (const Ref<Object>& node : nodes) points.push_back(node->position());
  Reset(std::move(points));
}

void Spline::Reset(std::vector<Vec3> points) {
  m_points = std::move(points);
  int count = int(m_points.size());
  m_lengths.resize(count);
  if (std::exchange(m_measuredCount, count) == count || count < 2) return;
  lengthTotal = 0;
  // Points at 0, 3 and 7 on a line give the lengths 0, 3 and 4, because no piece ends at the first
  // point.
  for (int i = 1; i < count; ++i) lengthTotal += m_lengths[i] = distance(m_points[i - 1], m_points[i]);
}

// A uniform cubic B-spline of four neighbouring points, whose weights add up to 6. They are 1, 4,
// 1, 0 at t = 0 and 0, 1, 4, 1 at t = 1, so the next piece continues at the same place. In general
// the curve passes near its points, not through them.
Vec3 Spline::GetPoint(int piece, float t) const {
  if (piece < 2 || piece > int(m_points.size()) - 2) return Vec3(0);
  float rest = 1 - t, t2 = t * t, t3 = t2 * t;
  return (rest * rest * rest * m_points[piece - 2] + (3 * t3 - 6 * t2 + 4) * m_points[piece - 1] +
          (-3 * t3 + 3 * t2 + 3 * t + 1) * m_points[piece] + t3 * m_points[piece + 1]) /
         6.0f;
}

float Spline::measure(int piece) const {
  float sum = 0;
  for (int i = 0; i < kChords; ++i)
    sum += distance(GetPoint(piece, float(i) / kChords), GetPoint(piece, float(i + 1) / kChords));
  return sum;
}

float Spline::CalculateLength() {
  lengthTotal = 0;
  for (int piece = 2; piece <= int(m_points.size()) - 2; ++piece) lengthTotal += measure(piece);
  return lengthTotal;
}

float Spline::CalculateLengthInSegment(int piece) {
  if (piece < 2) return -1;
  if (piece > int(m_points.size()) - 2) return -2;
  return m_lengths[piece] = measure(piece);
}

SplineTrackInfo Spline::GetPointAtLineDistance(float distance) const {
  if (m_points.empty()) return {};
  std::size_t i = 0;
  float end = m_lengths[0];
  while (end < distance && i + 1 < m_points.size()) end += m_lengths[++i];
  if (i == 0) return {m_points[0], 0, 0};
  // With lengths 0, 3 and 4, distance 5 stops at `end` 7, and `along` is 4 - (7 - 5) = 2, counted
  // from point 1. A distance beyond the last point continues along the last line.
  float along = m_lengths[i] - (end - distance);
  return {m_points[i - 1] + normalized(m_points[i] - m_points[i - 1]) * along, int(i) - 1, along};
}

SplineTrackInfo Spline::GetPointAtDistance(float distance) const {
  return GetPointAtLineDistance(std::min(lengthTotal, distance));
}

Vec3 Spline::GetPointAtCurveDistance(float distance, float& place) const {
  int last = int(m_points.size()) - 2;
  place = -1;
  if (distance < 0 || last < 2) {
    place = 0;
    return GetPoint(2, 0);
  }
  float end = 0;
  for (int piece = 2; piece <= last; ++piece) {
    end += m_lengths[piece];
    // The share of the piece's length serves as t: 1 into a piece of length 4 gives 0.25.
    if (distance <= end) return GetPoint(piece, (m_lengths[piece] - (end - distance)) / m_lengths[piece]);
  }
  place = 1;
  return GetPoint(last, 1);
}

Quat Spline::GetQuaternionAtDistance(float distance) const {
  int count = int(std::min(nodes.size(), m_lengths.size()));
  if (count < 2) return Quat::none();
  float way = std::min(lengthTotal, distance), end = 0;
  int i = 0;
  while (way > end && i < count - 2) end += m_lengths[++i];
  return blend(nodes[i]->rotation(), nodes[i + 1]->rotation(), 1 - (end - way) / m_lengths[i + 1]);
}

Vec3 Spline::GetForward(float distance, float totalLength) const {
  Vec3 here = GetPointAtDistance(distance).position;
  return normalized(GetPointAtDistance(std::min(distance * 1.1f, totalLength)).position - here);
}
