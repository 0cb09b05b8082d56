#include "engine/physics/Touching.h"

#include <BulletCollision/CollisionShapes/btTriangleShape.h>
#include <BulletCollision/NarrowPhaseCollision/btGjkEpa2.h>

#include "engine/physics/CollisionWorld.h"

namespace {

// Volumes without dents: boxes, spheres, triangles.
bool doVolumesTouch(const btConvexShape& one, const btTransform& placeOfOne, const btConvexShape& other,
                    const btTransform& placeOfOther) {
  btGjkEpaSolver2::sResults result;
  btVector3 guess = placeOfOther.getOrigin() - placeOfOne.getOrigin();
  bool isApart = btGjkEpaSolver2::Distance(&one, placeOfOne, &other, placeOfOther, guess, result);
  return !isApart ||
         result.distance <= one.getMargin() + other.getMargin();  // a sphere is a point with a margin
}

struct Triangles : btTriangleCallback {
  Triangles(const btConvexShape& volume, const btTransform& place) : volume(volume), place(place) {}
  void processTriangle(btVector3* corners, int, int) override {
    if (isTouched) return;
    btTriangleShape triangle(corners[0], corners[1], corners[2]);
    triangle.setMargin(0);
    isTouched = doVolumesTouch(volume, place, triangle, btTransform::getIdentity());
  }
  const btConvexShape& volume;
  const btTransform& place;
  bool isTouched = false;
};

bool doesSurfaceTouch(const CollisionBody& surface, const CollisionBody& volume) {
  auto& shape = static_cast<const btConvexShape&>(*volume.shape);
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
  bool isOneSurface = one.shape->isConcave(), isOtherSurface = other.shape->isConcave();
  if (isOneSurface && isOtherSurface) return false;
  if (isOneSurface) return doesSurfaceTouch(one, other);
  if (isOtherSurface) return doesSurfaceTouch(other, one);
  return doVolumesTouch(static_cast<const btConvexShape&>(*one.shape), one.getWorldTransform(),
                        static_cast<const btConvexShape&>(*other.shape), other.getWorldTransform());
}

bool fillsItsBounds(const CollisionBody& body) {
  if (body.shape->getShapeType() != BOX_SHAPE_PROXYTYPE) return false;
  constexpr float kEnough = 1.0001f;
  Vec3 half = fromLibrary(static_cast<const btBoxShape&>(*body.shape).getHalfExtentsWithMargin());
  Vec3 size = body.bounds.size();
  return size.x * size.y * size.z <= half.x * half.y * half.z * 8 * kEnough;
}
