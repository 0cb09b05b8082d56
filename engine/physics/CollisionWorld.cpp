/*
 * Mirrors each switched-on collider as a body and brings these bodies up to date only when
 * somebody asks. Rays and sweeps go through `current`, which follows the colliders on the wanted
 * layers and then tells the library their places. Contacts go through `findTouching`, which
 * follows all bodies but searches its own sorted list and leaves the library's tree alone.
 */
#include "engine/physics/CollisionWorld.h"

#include "engine/physics/Touching.h"

namespace {

// Nobody hears of a contact between two solid colliders, so these pairs need no test.
bool canMeet(const CollisionBody& one, const CollisionBody& other) {
  // Bit n of `meets` stands for layer n. With `meets` 6, layer 2 gives 6 >> 2 & 1 = 1, so they
  // meet, and layer 0 gives 0.
  return (one.isTrigger || other.isTrigger) && one.meets >> other.layer & 1 && one.shape && other.shape &&
         &one.collider.object() != &other.collider.object();
}

bool isBefore(const CollisionBody* one, const CollisionBody* other) {
  return one->bounds.min.z < other->bounds.min.z;
}

}  // namespace

// It is never deleted, since some colliders end after `main`.
CollisionWorld& CollisionWorld::get() {
  static CollisionWorld& world = *new CollisionWorld;
  return world;
}

CollisionWorld::CollisionWorld() {
  m_tree.m_deferedcollide = true;  // only rays and sweeps use it
}

void CollisionWorld::add(Collider& collider) {
  collider.m_body = std::make_unique<CollisionBody>(collider);
  // The new body has no shape, even if the collider had one before it was switched off. The flag
  // makes `follow` build it.
  collider.m_isReshaped = true;
  collider.m_body->place = m_bodies.size();
  m_bodies.push_back(collider.m_body.get());
}

void CollisionWorld::remove(Collider& collider) {
  if (!collider.m_body) return;
  takeOut(*collider.m_body);
  std::size_t place = collider.m_body->place;
  // The last body fills the gap, so nothing else moves. If place 1 of four is removed, the body
  // from place 3 goes there and must learn its new place.
  m_bodies[place] = m_bodies.back();  // their order means nothing between two steps
  m_bodies[place]->place = place;
  m_bodies.pop_back();
  collider.m_body = nullptr;
}

btCollisionWorld& CollisionWorld::current(std::uint32_t layers) {
  for (CollisionBody* body : m_bodies) {
    // Bodies on other layers may keep an outdated place in the library, so a query must refuse
    // them itself.
    if (!(layers >> body->collider.object().layer() & 1)) continue;
    follow(*body);
    if (!body->isPlaced) place(*body);
  }
  return m_world;
}

void CollisionWorld::follow(CollisionBody& body) {
  Collider& collider = body.collider;
  const Object& object = collider.object();
  body.isTrigger = collider.isTrigger();
  if (body.layer != object.layer()) {
    body.layer = object.layer();
    body.meets = Project::metBy(body.layer);
  }
  // The trigger flag and the layer are read before this return, since `setTrigger` does not mark
  // the collider as reshaped.
  if (body.pose == object.poseVersion() && !collider.m_isReshaped) return;

  if (collider.m_isReshaped || body.scale != object.scale()) {
    // The library must let go of the body before its old shape is deleted by the assignment below.
    // `place` adds it again later.
    takeOut(body);
    body.scale = object.scale();
    body.shape = collider.makeShape(body.scale);
    body.setCollisionShape(body.shape.get());
    collider.m_isReshaped = false;
  }
  body.pose = object.poseVersion();
  // The library is not told here, because `findTouching` can do without it. `current` catches up
  // when a query needs this body.
  body.isPlaced = false;
  if (!body.shape) return;
  body.setWorldTransform(
      btTransform(toLibrary(object.rotation()), toLibrary(object.toWorld(collider.centre()))));
  btVector3 low, high;
  body.shape->getAabb(body.getWorldTransform(), low, high);
  body.bounds = {fromLibrary(low), fromLibrary(high)};
  body.isFull = fillsItsBounds(body);
}

void CollisionWorld::place(CollisionBody& body) {
  body.isPlaced = true;
  if (!body.shape) return;
  if (body.getBroadphaseHandle())
    m_world.updateSingleAabb(&body);
  else
    m_world.addCollisionObject(&body);
}

void CollisionWorld::takeOut(CollisionBody& body) {
  if (body.getBroadphaseHandle()) m_world.removeCollisionObject(&body);
}

void CollisionWorld::findTouching(std::vector<std::pair<Collider*, Collider*>>& pairs) {
  pairs.clear();
  for (CollisionBody* body : m_bodies) follow(*body);
  std::sort(m_bodies.begin(), m_bodies.end(), isBefore);  // roads run along z, so few bounds overlap there
  // `remove` finds a body by this number, so it must be renewed after each sort.
  for (std::size_t i = 0; i < m_bodies.size(); ++i) m_bodies[i]->place = i;
  // The inner loop ends at the first body that starts beyond the end of `one`. If `one` reaches
  // from z 0 to 5, bodies that start at 2 and 5 are tested, but one at 6 ends the loop, as all
  // later ones start no nearer. The costly `areTouching` comes last.
  for (auto one = m_bodies.begin(); one != m_bodies.end(); ++one)
    for (auto other = one + 1; other != m_bodies.end() && (*other)->bounds.min.z <= (*one)->bounds.max.z;
         ++other)
      if ((*one)->bounds.overlaps((*other)->bounds) && canMeet(**one, **other) && areTouching(**one, **other))
        pairs.emplace_back(&(*one)->collider, &(*other)->collider);
}
