/*
 * Builds a four-cornered strip between two places and tests points against it by comparing areas,
 * or draws its outline. The strip overloads differ only in how they cut off the two ends; after
 * that IsPointInQuad and DrawQuad share the same corners. The test is done at the height of the
 * point, while the drawing keeps the real heights.
 */
#include "game/run/paths/GroundUtil.h"

#include "engine/debug/Sketch.h"
#include "engine/scene/Transform.h"

namespace {

constexpr float kTolerance = 0.1f;  // of an area

// The strip from its near to its far end. Each end has a direction to its first corner.
struct GroundStrip {
  // Members are initialised in this order, and the constructor copies nearSide into farSide, so
  // farSide has to stay behind it.
  Vec3 near, far, nearSide, farSide;

  GroundStrip(Vec3 a, Vec3 b) : near(a), far(b), nearSide(across(b - a)), farSide(nearSide) {}
  // The way must not be zero or point straight up, since the cross product then has no direction.
  static Vec3 across(Vec3 way) { return normalized(glm::cross(way, kUp)); }

  std::array<Vec3, 4> corners(float w) const {
    return {near + nearSide * w, near - nearSide * w, far + farSide * w, far - farSide * w};
  }
  bool contains(Vec3 point, float w) const {
    GroundStrip flat = *this;
    flat.near.y = flat.far.y = point.y;
    auto [a1, a2, b1, b2] = flat.corners(w);
    // The sides of a tilted object can lift the corners again, so they are flattened too and not
    // only the two ends.
    for (Vec3* corner : {&a1, &a2, &b1, &b2}) corner->y = point.y;
    return GroundUtil::IsPointInRect(point, a1, a2, b1, b2);
  }
  void draw(float w) const {
    auto [a1, a2, b1, b2] = corners(w);
    // The far corners are swapped here, because in the order of corners() the outline would cross
    // itself.
    Sketch::path(std::array{a1, a2, b2, b1, a1}, Sketch::kMagenta);
  }
};

GroundStrip strip(Vec3 a, Vec3 b, Vec3 third) {
  GroundStrip made(a, b);
  made.farSide = GroundStrip::across(third - b);
  return made;
}
GroundStrip strip(const Transform& a, Vec3 b) {
  GroundStrip made(a.position(), b);
  // Only the near end follows the object; the far end stays square to the way. The minus puts the
  // first corner on the side where across() has it when the object looks along the strip.
  made.nearSide = -a.right();
  return made;
}
GroundStrip strip(Vec3 a, const Transform& b) {
  GroundStrip made(a, b.position());
  made.farSide = -b.right();
  return made;
}
GroundStrip strip(const Transform& a, const Transform& b) {
  GroundStrip made = strip(a, b.position());
  made.farSide = -b.right();
  return made;
}

}  // namespace

bool GroundUtil::IsPointInQuad(Vec3 P, Vec3 A, Vec3 B, Vec3 third, float w) {
  return strip(A, B, third).contains(P, w);
}
bool GroundUtil::IsPointInQuad(Vec3 P, const Transform& ATR, Vec3 B, float w) {
  return strip(ATR, B).contains(P, w);
}
bool GroundUtil::IsPointInQuad(Vec3 P, Vec3 A, const Transform& BTR, float w) {
  return strip(A, BTR).contains(P, w);
}
bool GroundUtil::IsPointInQuad(Vec3 P, const Transform& ATR, const Transform& BTR, float w) {
  return strip(ATR, BTR).contains(P, w);
}

void GroundUtil::DrawQuad(Vec3 A, Vec3 B, Vec3 third, float w) {
  strip(A, B, third).draw(w);
}
void GroundUtil::DrawQuad(const Transform& ATR, const Transform& BTR, float w) {
  strip(ATR, BTR).draw(w);
}
void GroundUtil::DrawQuad(Vec3 A, const Transform& Btr, float w) {
  strip(A, Btr).draw(w);
}
void GroundUtil::DrawQuad(const Transform& Atr, Vec3 B, float w) {
  strip(Atr, B).draw(w);
}

bool GroundUtil::IsPointInRect(Vec3 P, Vec3 Q1, Vec3 Q2, Vec3 Q3, Vec3 Q4) {
  float around =
      TriangleArea(Q1, P, Q3) + TriangleArea(Q1, P, Q2) + TriangleArea(Q2, P, Q4) + TriangleArea(Q3, P, Q4);
  // From a point inside, the triangles to the four edges fill the shape exactly; from outside they
  // add up to more. In a strip 2 wide and 4 long the centre gives 2 + 2 + 2 + 2 = 8, the true
  // area, but a point 1 beside the long edge gives 12. The tolerance is an area, so along that
  // edge it lets in points up to 0.025 outside.
  return std::abs(around - (TriangleArea(Q1, Q2, Q3) + TriangleArea(Q2, Q3, Q4))) < kTolerance;
}

// Rounding can make the product of a flat triangle negative.
float GroundUtil::TriangleArea(Vec3 X, Vec3 Y, Vec3 Z) {
  float a = distance(X, Y), b = distance(Y, Z), c = distance(Z, X);
  // Heron's formula, which needs only the side lengths: 3, 4 and 5 give s = 6 and the root of 6 *
  // 3 * 2 * 1, which is 6.
  float s = (a + b + c) * 0.5f;
  return std::sqrt(std::max(s * (s - a) * (s - b) * (s - c), 0.0f));
}
