#include "engine/physics/CharacterMover.h"

#include "engine/physics/CollisionWorld.h"
#include "engine/scene/Class.h"

const Class CharacterMover::description =
    Class::of<CharacterMover>("CharacterMover").FIELDS(CharacterMover, centre, radius, height);

namespace {

// This gap stays free on all sides of the capsule. Without it, the ground and the walls would hold a moving object
// back.
constexpr float kGap = 0.02f;
constexpr float kPushOff = 0.001f;  // away from what was hit, or rounding would hold it there
constexpr int kMostSlides = 4;      // enough for a corner of two walls and the ground

struct Obstacle : btCollisionWorld::ClosestConvexResultCallback {
  Obstacle(const Object& mover, Vec3 way)
      : ClosestConvexResultCallback({0, 0, 0}, {0, 0, 0}), mover(mover), way(way) {}

  bool needsCollision(btBroadphaseProxy* proxy) const override {
    const Collider& collider = colliderOf(proxy);
    return !collider.isTrigger() && Project::metBy(mover.layer()) >> collider.object().layer() & 1 &&
           !collider.object().isBelow(mover);
  }
  // It may move out of a collider in which it already stands, but not deeper into it.
  btScalar addSingleResult(btCollisionWorld::LocalConvexResult& result, bool isInWorld) override {
    if (glm::dot(fromLibrary(result.m_hitNormalLocal), way) >= 0) return m_closestHitFraction;
    return ClosestConvexResultCallback::addSingleResult(result, isInWorld);
  }
  const Object& mover;
  Vec3 way;
};

}  // namespace

void CharacterMover::move(Vec3 by) {
  if (!isFinite(by)) return;
  Vec3 scale = glm::abs(object().scale());
  float wide = std::max(radius * std::max(scale.x, scale.z), 2 * kGap);
  float tall = std::max(height * scale.y, 2 * wide);
  btCapsuleShape capsule(wide - kGap, tall - 2 * wide);
  const btCollisionWorld& world = CollisionWorld::get().current(Project::metBy(object().layer()));

  Vec3 start = object().toWorld(centre), at = start;
  for (int slides = 0; slides < kMostSlides && length(by) > 1e-5f; ++slides) {
    Obstacle obstacle(object(), by);
    btTransform from(btQuaternion::getIdentity(), toLibrary(at)),
        to(btQuaternion::getIdentity(), toLibrary(at + by));
    world.convexSweepTest(&capsule, from, to, obstacle);
    at += by * obstacle.m_closestHitFraction;
    if (!obstacle.hasHit()) break;
    Vec3 normal = fromLibrary(obstacle.m_hitNormalWorld);
    at += normal * kPushOff;
    by *= 1 - obstacle.m_closestHitFraction;
    by -= normal * glm::dot(by, normal);
  }
  object().translate(at - start);
}
