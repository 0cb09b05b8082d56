#include "engine/physics/CollisionWorld.h"

namespace {

// Leaves out pairs whose contact nobody would hear of, above all everything solid against everything solid.
struct HeardPairs : btOverlapFilterCallback {
  bool needBroadphaseCollision(btBroadphaseProxy* a, btBroadphaseProxy* b) const override {
    const Collider &one = colliderOf(a), &other = colliderOf(b);
    return (one.isTrigger() || other.isTrigger()) && (a->m_collisionFilterGroup & b->m_collisionFilterMask) &&
           &one.object() != &other.object();
  }
} heardPairs;

// What the library calls sleeping has not moved since the last look: two of those keep the contact they had.
bool hasMoved(const btCollisionObject* body) {
  return body->isActive();
}

bool isTouching(const btPersistentManifold& contact) {
  for (int i = 0; i < contact.getNumContacts(); ++i)
    if (contact.getContactPoint(i).getDistance() <= 0) return true;
  return false;
}

}  // namespace

// Never taken down: colliders may end with the process.
CollisionWorld& CollisionWorld::get() {
  static CollisionWorld& world = *new CollisionWorld;
  return world;
}

CollisionWorld::CollisionWorld() {
  m_pairs.getOverlappingPairCache()->setOverlapFilterCallback(&heardPairs);
}

void CollisionWorld::add(Collider& collider) {
  collider.m_body = std::make_unique<CollisionBody>(collider);
  collider.m_isReshaped = true;
  m_bodies.push_back(collider.m_body.get());
}

void CollisionWorld::remove(Collider& collider) {
  if (!collider.m_body) return;
  takeOut(*collider.m_body);
  std::erase(m_bodies, collider.m_body.get());
  collider.m_body = nullptr;
}

btCollisionWorld& CollisionWorld::current(std::uint32_t layers) {
  for (CollisionBody* body : m_bodies)
    if (layers >> body->collider.object().layer() & 1) follow(*body);
  return m_world;
}

void CollisionWorld::follow(CollisionBody& body) {
  Collider& collider = body.collider;
  const Object& object = collider.object();
  bool isRegrouped = body.layer != object.layer() || body.isTrigger != collider.isTrigger();
  if (body.pose == object.poseVersion() && !collider.m_isReshaped && !isRegrouped) return;

  if (collider.m_isReshaped || body.scale != object.scale()) {
    takeOut(body);
    body.scale = object.scale();
    body.shape = collider.makeShape(body.scale);
    body.setCollisionShape(body.shape.get());
    collider.m_isReshaped = false;
  }
  if (isRegrouped) takeOut(body);
  body.pose = object.poseVersion();
  body.layer = object.layer();
  body.isTrigger = collider.isTrigger();
  if (body.shape) place(body);
}

void CollisionWorld::place(CollisionBody& body) {
  const Object& object = body.collider.object();
  body.setWorldTransform(
      btTransform(toLibrary(object.rotation()), toLibrary(object.toWorld(body.collider.centre()))));
  body.forceActivationState(ACTIVE_TAG);
  if (body.getBroadphaseHandle())
    m_world.updateSingleAabb(&body);
  else
    m_world.addCollisionObject(&body, 1 << body.layer, static_cast<int>(Project::metBy(body.layer)));
}

void CollisionWorld::takeOut(CollisionBody& body) {
  if (body.getBroadphaseHandle()) m_world.removeCollisionObject(&body);
}

void CollisionWorld::findTouching(std::vector<std::pair<Collider*, Collider*>>& pairs) {
  current();
  m_world.computeOverlappingPairs();
  for (int i = 0; i < m_dispatcher.getNumManifolds(); ++i) {
    btPersistentManifold& contact = *m_dispatcher.getManifoldByIndexInternal(i);
    if (hasMoved(contact.getBody0()) || hasMoved(contact.getBody1())) contact.clearManifold();
  }
  m_dispatcher.dispatchAllCollisionPairs(m_pairs.getOverlappingPairCache(), m_world.getDispatchInfo(),
                                         &m_dispatcher);
  for (CollisionBody* body : m_bodies) body->forceActivationState(ISLAND_SLEEPING);

  pairs.clear();
  for (int i = 0; i < m_dispatcher.getNumManifolds(); ++i) {
    const btPersistentManifold& contact = *m_dispatcher.getManifoldByIndexInternal(i);
    if (isTouching(contact))
      pairs.emplace_back(&colliderOf(contact.getBody0()), &colliderOf(contact.getBody1()));
  }
}
