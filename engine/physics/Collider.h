// A volume in the world. Others can touch it, be stopped by it, or hit it with a ray. It moves with its object, which
// may have several colliders.
//
//   auto& blade = sword.add<BoxCollider>();
//   blade.setSize({0.2f, 1, 2});
//   blade.setTrigger(true);
//
// Once a frame, a contact calls `onContactEnter`, `onContactStay` or `onContactExit` on all components of both objects.
// At least one of the two colliders must be a trigger, and their layers must meet (content/project.xml). When a
// collider is switched off, its contacts end.
#pragma once

#include <memory>

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class btCollisionShape;
struct CollisionBody;

class Collider : public Component {
 public:
  static const Class description;
  Collider();
  ~Collider() override;

  bool isTrigger() const { return m_isTrigger; }  // else it is solid and stops a `CharacterMover`
  void setTrigger(bool isTrigger) { m_isTrigger = isTrigger; }
  Vec3 centre() const { return m_centre; }  // relative to its object
  void setCentre(Vec3 centre);

  virtual Box bounds() const = 0;  // in the world, at the present pose, also while it is off

  void onEnabled() override;
  void onDisabled() override;
  void onDestroyed() override;

 protected:
  // To be called when its form has changed. Its shape is made anew when it is next needed.
  void reshape() { m_isReshaped = true; }

 private:
  friend class CollisionWorld;
  friend class Contacts;

  // The scale is that in the world. It may be negative or 0. The result is none if nothing can touch the collider.
  virtual std::unique_ptr<btCollisionShape> makeShape(Vec3 scale) const = 0;

  Vec3 m_centre{0};
  bool m_isTrigger = false;
  bool m_isReshaped = true;
  std::unique_ptr<CollisionBody> m_body;  // none while it is off
  std::uint32_t m_activation = 0;         // a new number each time it is switched on; 0 while it is off
};

class BoxCollider : public Collider {
 public:
  static const Class description;
  Vec3 size() const { return m_size; }
  void setSize(Vec3 size);
  Box bounds() const override;

 private:
  std::unique_ptr<btCollisionShape> makeShape(Vec3 scale) const override;
  Vec3 m_size{1};
};

// It stays a sphere at any scale. The largest axis of the scale counts.
class SphereCollider : public Collider {
 public:
  static const Class description;
  float radius() const { return m_radius; }
  void setRadius(float radius);
  Box bounds() const override;

 private:
  std::unique_ptr<btCollisionShape> makeShape(Vec3 scale) const override;
  float m_radius = 0.5f;
};
