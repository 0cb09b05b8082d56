// All colliders that are on, as the collision library sees them. Includes the library, so include it in .cpp
// files only.
#pragma once

#include <btBulletCollisionCommon.h>

#include "engine/physics/Collider.h"
#include "engine/scene/Object.h"
#include "engine/scene/Project.h"

// A collider's volume in the world, with what the collider was like when it was last looked at.
struct CollisionBody : btCollisionObject {
  explicit CollisionBody(Collider& collider) : collider(collider) {}

  Collider& collider;
  std::unique_ptr<btCollisionShape> shape;  // none for what cannot be touched
  Box bounds;
  Vec3 scale{1};
  std::uint32_t pose = 0;
  std::uint32_t meets = 0;  // layers
  int layer = -1;
  bool isTrigger = false;
  bool isFull = false;    // a box that lies along the axes: it fills its bounds
  bool isPlaced = false;  // the library's world has it where it is now
};

class CollisionWorld {
 public:
  static CollisionWorld& get();

  void add(Collider& collider);
  void remove(Collider& collider);

  // For rays and sweeps: the library's world, with the colliders on these layers as they are now.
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
