// All colliders that are switched on, in the form that the collision library needs. This header includes the library,
// so only .cpp files include it.
#pragma once

#include <btBulletCollisionCommon.h>

#include "engine/physics/Collider.h"
#include "engine/scene/Object.h"
#include "engine/scene/Project.h"

// The volume of a collider in the world, and the state of the collider when this volume was made.
struct CollisionBody : btCollisionObject {
  explicit CollisionBody(Collider& collider) : collider(collider) {}

  Collider& collider;
  std::unique_ptr<btCollisionShape> shape;  // none if nothing can touch it
  Box bounds;
  Vec3 scale{1};
  std::uint32_t pose = 0;
  std::size_t place = 0;    // among all bodies
  std::uint32_t meets = 0;  // the layers that it meets
  int layer = -1;
  bool isTrigger = false;
  bool isFull = false;    // a box along the axes of the world, which fills its bounds
  bool isPlaced = false;  // the library knows its present place
};

class CollisionWorld {
 public:
  static CollisionWorld& get();

  void add(Collider& collider);
  void remove(Collider& collider);

  // The world of the library, for rays and sweeps. It knows the present places of the colliders on these layers.
  btCollisionWorld& current(std::uint32_t layers = kAllLayers);

  // Finds all pairs that touch at this moment.
  void findTouching(std::vector<std::pair<Collider*, Collider*>>& pairs);

 private:
  CollisionWorld();
  void follow(CollisionBody& body);
  void place(CollisionBody& body);
  void takeOut(CollisionBody& body);

  btDefaultCollisionConfiguration m_configuration;
  btCollisionDispatcher m_dispatcher{&m_configuration};
  btNullPairCache m_noPairs;
  btDbvtBroadphase m_tree{&m_noPairs};
  btCollisionWorld m_world{&m_dispatcher, &m_tree, &m_configuration};
  std::vector<CollisionBody*> m_bodies;
};

inline btVector3 toLibrary(Vec3 v) {
  return {v.x, v.y, v.z};
}
inline btQuaternion toLibrary(const Quat& q) {
  return {q.x, q.y, q.z, q.w};
}
inline Vec3 fromLibrary(const btVector3& v) {
  return {v.x(), v.y(), v.z()};
}
inline Collider& colliderOf(const btCollisionObject* object) {
  return static_cast<const CollisionBody*>(object)->collider;
}
inline Collider& colliderOf(const btBroadphaseProxy* proxy) {
  return colliderOf(static_cast<const btCollisionObject*>(proxy->m_clientObject));
}
