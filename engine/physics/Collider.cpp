/*
 * Holds the settings of boxes and spheres and turns them into shapes for the library. A new size,
 * radius or centre only marks the shape as outdated, and `CollisionWorld` calls `makeShape` when
 * it next follows the collider. Switching a collider on gives it a number and an entry in the
 * world, and switching it off takes both away. The bounds come straight from the settings and the
 * object, so they need no such entry.
 */
#include "engine/physics/Collider.h"

#include "engine/physics/CollisionWorld.h"
#include "engine/physics/Contacts.h"
#include "engine/scene/Class.h"

const Class Collider::description =
    Class::of<Collider>("Collider")
        .field("trigger", &Collider::isTrigger, &Collider::setTrigger)
        .field("centre", &Collider::centre, &Collider::setCentre);
const Class BoxCollider::description =
    Class::of<BoxCollider, Collider>("BoxCollider").field("size", &BoxCollider::size, &BoxCollider::setSize);
const Class SphereCollider::description =
    Class::of<SphereCollider, Collider>("SphereCollider")
        .field("radius", &SphereCollider::radius, &SphereCollider::setRadius);

namespace {

constexpr float kThinnest = 0.001f;  // metres, also where the scale is 0

float largestAxis(Vec3 scale) {
  return std::max({std::abs(scale.x), std::abs(scale.y), std::abs(scale.z)});
}

}  // namespace

Collider::Collider() = default;
Collider::~Collider() = default;

void Collider::setCentre(Vec3 centre) {
  m_centre = centre;
  reshape();
}

void Collider::onEnabled() {
  static std::uint32_t activations = 0;
  // Counting up first keeps 0 for colliders that are off. A collider switched off and on again
  // gets a new number, so `Contacts` does not take its old contact for the new one.
  m_activation = ++activations;
  CollisionWorld::get().add(*this);
}

void Collider::onDisabled() {
  m_activation = 0;
  CollisionWorld::get().remove(*this);
}

void Collider::onDestroyed() {
  Contacts::end(*this);
}

void BoxCollider::setSize(Vec3 size) {
  m_size = size;
  reshape();
}

Box BoxCollider::bounds() const {
  return Box::around(centre(), glm::abs(m_size)).transformed(object().matrix());
}

std::unique_ptr<btCollisionShape> BoxCollider::makeShape(Vec3 scale) const {
  // The library wants half the size. A size of 2 at a scale of -3 gives 6 and so a half of 3,
  // while a size of 0 gives 0.0005.
  auto box = std::make_unique<btBoxShape>(toLibrary(glm::max(glm::abs(scale * m_size), kThinnest) * 0.5f));
  box->setMargin(0);  // else its edges would be round
  return box;
}

void SphereCollider::setRadius(float radius) {
  m_radius = radius;
  reshape();
}

Box SphereCollider::bounds() const {
  float radius = std::abs(m_radius) * largestAxis(object().scale());
  return Box::around(object().toWorld(centre()), Vec3(2 * radius));
}

std::unique_ptr<btCollisionShape> SphereCollider::makeShape(Vec3 scale) const {
  return std::make_unique<btSphereShape>(std::max(std::abs(m_radius) * largestAxis(scale), kThinnest));
}
