/*
 * Answers rays with the help of the library's world and passes the contact step on to `Contacts`.
 * A ray first has the colliders on its layers brought up to date, is then cut to the extent of the
 * world, and returns the nearest hit, if there is one.
 */
#include "engine/physics/Physics.h"

#include <BulletCollision/NarrowPhaseCollision/btRaycastCallback.h>

#include "engine/physics/CollisionWorld.h"
#include "engine/physics/Contacts.h"

namespace {

struct NearestHit : btCollisionWorld::ClosestRayResultCallback {
  NearestHit(Vec3 from, Vec3 to, std::uint32_t layers)
      : ClosestRayResultCallback(toLibrary(from), toLibrary(to)), layers(layers) {
    m_flags = btTriangleRaycastCallback::kF_FilterBackfaces;
  }
  bool needsCollision(btBroadphaseProxy* proxy) const override {
    return layers >> colliderOf(proxy).object().layer() & 1;
  }
  std::uint32_t layers;
};

// A length that reaches past all colliders. Longer rays would only be less exact.
float reach(const btCollisionWorld& world, Vec3 from) {
  btVector3 low, high;
  const_cast<btCollisionWorld&>(world).getBroadphase()->getBroadphaseAabb(low, high);
  // Takes the farther side on each axis. If the world reaches from -10 to 30 and the ray starts at
  // 0, that is 30.
  return length(glm::max(glm::abs(fromLibrary(low) - from), glm::abs(fromLibrary(high) - from)));
}

}  // namespace

std::optional<RayHit> Physics::ray(Vec3 from, Vec3 direction, float length, std::uint32_t layerMask) {
  direction = normalized(direction);
  // `!(length > 0)` also refuses a length that is not a number, which `length <= 0` would let
  // through.
  if (direction == Vec3(0) || !isFinite(from) || !(length > 0)) return std::nullopt;
  const btCollisionWorld& world = CollisionWorld::get().current(layerMask);
  // An endless ray must be cut before its end is computed, or `to` would not be finite. `current`
  // has to run first, since the reach depends on the present places.
  length = std::min(length, reach(world, from));
  Vec3 to = from + direction * length;
  NearestHit nearest(from, to, layerMask);
  world.rayTest(toLibrary(from), toLibrary(to), nearest);
  if (!nearest.hasHit()) return std::nullopt;

  Collider& collider = colliderOf(nearest.m_collisionObject);
  // The fraction refers to the cut length: 0.25 of 40 is a distance of 10.
  float distance = nearest.m_closestHitFraction * length;
  return RayHit{from + direction * distance, fromLibrary(nearest.m_hitNormalWorld), distance,
                collider.object(), collider};
}

void Physics::contacts() {
  Contacts::step();
}
