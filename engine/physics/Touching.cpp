/*
 * Decides whether two bodies really touch, with the cheapest test that fits their shapes. Two
 * boxes along the axes need none, other pairs of boxes are searched for a gap, a surface is tested
 * triangle by triangle, and the remaining pairs are measured by the library. `areTouching` relies
 * on its caller for two things: both bodies have a shape, and their bounds overlap.
 */
#include "engine/physics/Touching.h"

#include <BulletCollision/CollisionShapes/btTriangleShape.h>
#include <BulletCollision/NarrowPhaseCollision/btGjkEpa2.h>

#include "engine/physics/CollisionWorld.h"

namespace {

// For convex volumes: boxes, spheres and triangles.
bool doVolumesTouch(const btConvexShape& one, const btTransform& placeOfOne, const btConvexShape& other,
                    const btTransform& placeOfOther) {
  btGjkEpaSolver2::sResults result;
  btVector3 guess = placeOfOther.getOrigin() - placeOfOne.getOrigin();
  // The distance is measured without the margins. Spheres with radii 1 and 2 whose centres are 2.5
  // apart count as two separate points here, but 2.5 <= 3, so they touch.
  bool isApart = btGjkEpaSolver2::Distance(&one, placeOfOne, &other, placeOfOther, guess, result);
  // A sphere is a point with a margin.
  return !isApart || result.distance <= one.getMargin() + other.getMargin();
}

// Two boxes are apart if there is a gap between them along one of fifteen directions: the three edges of each box, and
// the nine directions at right angles to one edge of each.
bool doBoxesTouch(const CollisionBody& one, const CollisionBody& other) {
  // The other box is expressed in the frame of the first, whose edges then lie along the axes. Row
  // i of `turn` belongs to an edge of the first box, and column j to an edge of the other.
  btTransform place = one.getWorldTransform().inverseTimes(other.getWorldTransform());
  const btMatrix3x3& turn = place.getBasis();
  btMatrix3x3 length = turn.absolute();
  btVector3 way = place.getOrigin();
  btVector3 half = static_cast<const btBoxShape&>(*one.shape).getHalfExtentsWithMargin();
  btVector3 otherHalf = static_cast<const btBoxShape&>(*other.shape).getHalfExtentsWithMargin();

  // Along each direction, the distance of the centres is compared with how far both boxes reach.
  // For two boxes with halves of 1, one turned by 45 degrees about z, the reach along x is 1 +
  // 0.707 + 0.707 = 2.414, so centres 2.5 apart along x leave a gap.
  for (int i = 0; i < 3; ++i)
    if (std::abs(way[i]) > half[i] + length[i].dot(otherHalf)) return false;
  for (int j = 0; j < 3; ++j)
    if (std::abs(turn.getColumn(j).dot(way)) > length.getColumn(j).dot(half) + otherHalf[j]) return false;
  for (int i = 0; i < 3; ++i)
    for (int j = 0; j < 3; ++j) {
      // The direction is the cross product of edge i and edge j. Both edges are at right angles to
      // it and add nothing, so only the other two of each box count. It need not have length 1, as
      // both sides of the comparison carry the same factor.
      int i1 = (i + 1) % 3, i2 = (i + 2) % 3, j1 = (j + 1) % 3, j2 = (j + 2) % 3;
      btScalar reach = half[i1] * length[i2][j] + half[i2] * length[i1][j] + otherHalf[j1] * length[i][j2] +
                       otherHalf[j2] * length[i][j1];
      constexpr btScalar kParallel = 1e-5f;  // between parallel edges rounding must not make a gap
      if (std::abs(way[i2] * turn[i1][j] - way[i1] * turn[i2][j]) > reach + kParallel) return false;
    }
  return true;
}

bool isBox(const CollisionBody& body) {
  return body.shape->getShapeType() == BOX_SHAPE_PROXYTYPE;
}

struct Triangles : btTriangleCallback {
  Triangles(const btConvexShape& volume, const btTransform& place) : volume(volume), place(place) {}
  void processTriangle(btVector3* corners, int, int) override {
    // The library cannot be told to stop, so the triangles after the first hit are skipped here.
    if (isTouched) return;
    btTriangleShape triangle(corners[0], corners[1], corners[2]);
    // New shapes of the library have a margin, which `doVolumesTouch` would add to the reach of
    // the triangle.
    triangle.setMargin(0);
    isTouched = doVolumesTouch(volume, place, triangle, btTransform::getIdentity());
  }
  const btConvexShape& volume;
  const btTransform& place;
  bool isTouched = false;
};

bool doesSurfaceTouch(const CollisionBody& surface, const CollisionBody& volume) {
  auto& shape = static_cast<const btConvexShape&>(*volume.shape);
  // The volume is moved into the frame of the surface, because the library hands over the
  // triangles in that frame. They need no transform of their own then.
  btTransform place = surface.getWorldTransform().inverseTimes(volume.getWorldTransform());
  btVector3 low, high;
  shape.getAabb(place, low, high);
  Triangles triangles(shape, place);
  static_cast<const btConcaveShape&>(*surface.shape).processAllTriangles(&triangles, low, high);
  return triangles.isTouched;
}

}  // namespace

bool areTouching(const CollisionBody& one, const CollisionBody& other) {
  if (one.isFull && other.isFull) return true;
  if (isBox(one) && isBox(other)) return doBoxesTouch(one, other);
  // Surfaces must be sorted out before the casts at the end, since a concave shape is no
  // `btConvexShape`.
  bool isOneSurface = one.shape->isConcave(), isOtherSurface = other.shape->isConcave();
  if (isOneSurface && isOtherSurface) return false;
  if (isOneSurface) return doesSurfaceTouch(one, other);
  if (isOtherSurface) return doesSurfaceTouch(other, one);
  return doVolumesTouch(static_cast<const btConvexShape&>(*one.shape), one.getWorldTransform(),
                        static_cast<const btConvexShape&>(*other.shape), other.getWorldTransform());
}

bool fillsItsBounds(const CollisionBody& body) {
  if (!isBox(body)) return false;
  constexpr float kEnough = 1.0001f;
  Vec3 half = fromLibrary(static_cast<const btBoxShape&>(*body.shape).getHalfExtentsWithMargin());
  Vec3 size = body.bounds.size();
  // Only a box along the axes has the same volume as its bounds. With halves of 1 its volume is 8,
  // but turned by 45 degrees about one axis its bounds hold 2.83 * 2.83 * 2, about 16. Quarter
  // turns still count as full, and the factor leaves room for rounding.
  return size.x * size.y * size.z <= half.x * half.y * half.z * 8 * kEnough;
}
