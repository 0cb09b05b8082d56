// A projectile that is thrown or dropped, and bursts after a known time. Whenever the hero comes into its volume it hurts him,
// also while it bursts. A mark on the ground tells the player where it will land.
#pragma once

#include "game/enemies/actions/MotionTime.h"
#include "game/enemies/bullets/Projectile.h"

enum class HurtType;

class FallingProjectile : public Projectile {
 public:
  static const Class description;

  float gravity = 0;
  Ref<Object> warnEffect;  // the mark, or none

  void onFrame() override;
  void onContactEnter(Collider& other) override;

 protected:
  void arm(HurtType hurtType, float damage);
  void launch(Vec3 speed, float seconds);  // without a time it bursts at once
  void warn(Vec3 spot);
  virtual void land();

 private:
  HurtType m_hurtType{};
  float m_damage = 0;
  Vec3 m_speed{0};
  Vec3 m_spot{0};  // where it will land
  MotionTime m_time;
};
