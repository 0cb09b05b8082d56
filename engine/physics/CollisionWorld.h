// All colliders that are on, as the collision library sees them. Includes the library, so include it in .cpp
// files only.
#pragma once

#include <btBulletCollisionCommon.h>

#include "engine/physics/Collider.h"
#include "engine/scene/Object.h"
#include "engine/scene/Project.h"

// A collider in the library's world, with what it was like when the library last heard of it.
struct CollisionBody : btCollisionObject {
  explicit CollisionBody(Collider& collider) : collider(collider) {}

  Collider& collider;
  std::unique_ptr<btCollisionShape> shape;
  Vec3 scale{1};
  std::uint32_t pose = 0;
  int layer = -1;
  bool isTrigger = false;
};

class CollisionWorld {
 public:
  static CollisionWorld& get();

  void add(Collider& collider);
  void remove(Collider& collider);

  // The library's world, with the colliders on these layers as they are now.
  btCollisionWorld& current(std::uint32_t layers = kAllLayers);

  // Finds who touches whom at this moment, each pair once.
  void findTouching(std::vector<std::pair<Collider*, Collider*>>& pairs);

 private:
  CollisionWorld();
  void follow(CollisionBody& body);
  void place(CollisionBody& body);
  void takeOut(CollisionBody& body);

  btDefaultCollisionConfiguration m_configuration;
  btCollisionDispatcher m_dispatcher{&m_configuration};
  btDbvtBroadphase m_pairs;
  btCollisionWorld m_world{&m_dispatcher, &m_pairs, &m_configuration};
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
