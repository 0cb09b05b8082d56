// What the cannon of the contest shoots. It ends at the first fish that it meets, or at the edge of the lake.
#pragma once

#include "game/enemies/bullets/Projectile.h"

class CannonBall final : public Projectile {
 public:
  static const Class description;

  // Set by the layout: one for each kind that ships have.
  std::vector<Ref<Object>> m_listType, m_listEffect;  // the balls, and their trails
  float m_radius = 0.15f;

  void fly(Vec3 velocity, int type, int effect);

  void onFrame() override;

 private:
  Vec3 m_velocity{0};
};
