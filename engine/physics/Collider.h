// A volume in the world that others touch, stand against or hit with a ray. It follows its object, which may
// have any number of them.
//
//   auto& blade = sword.add<BoxCollider>();
//   blade.setSize({0.2f, 1, 2});
//   blade.setTrigger(true);
//
// Once a frame every component on both objects of a contact hears of it through `onContactEnter`,
// `onContactStay` and `onContactExit`. One side at least has to be a trigger, and their layers have to meet
// (content/project.xml). Switching a collider off ends its contacts.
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

  bool isTrigger() const { return m_isTrigger; }  // otherwise solid: it stops a `CharacterMover`
  void setTrigger(bool isTrigger) { m_isTrigger = isTrigger; }
  Vec3 centre() const { return m_centre; }  // as seen from its object
  void setCentre(Vec3 centre);

  virtual Box bounds() const = 0;  // in the world, at the present pose, also while it is off

  void onEnabled() override;
  void onDisabled() override;
  void onDestroyed() override;

 protected:
  // After a change of its form: the next one who asks the world gets a new shape.
  void reshape() { m_isReshaped = true; }

 private:
  friend class CollisionWorld;
  friend class Contacts;

  // At the given scale in the world, which may be negative or zero. None for what cannot be touched.
  virtual std::unique_ptr<btCollisionShape> makeShape(Vec3 scale) const = 0;

  Vec3 m_centre{0};
  bool m_isTrigger = false;
  bool m_isReshaped = true;
  std::unique_ptr<CollisionBody> m_body;  // none while it is off
  std::uint32_t m_activation = 0;         // a number for each time that it was switched on; 0 while it is off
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

// Stays a sphere under any scale: the largest axis counts.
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
