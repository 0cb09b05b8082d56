// The way of something that an enemy or a box throws onto the road: through the air, and on in bounces that get shorter.
//
//   m_path = DropPath(object().position(), target, {height, gravity, bounceHeight});
//   object().setPosition(m_path.advance(Clock::delta()));   // in each frame
#pragma once

#include <span>

#include "engine/math/Math.h"

class DropPath {
 public:
  struct Throw {
    float height, gravity;           // the height is that above the target
    std::span<const float> bounces;  // their heights; whoever throws keeps them
    float firstBounce = 0.5f;  // how far it goes, as a share of the throw; each later one goes half as far
  };

  DropPath() = default;
  // It lands at that point of the road, but always on the hero's lane.
  DropPath(Vec3 from, Vec3 target, const Throw& how);

  Vec3 advance(float seconds);
  bool hasLanded() const { return m_hasLanded; }
  bool isOver() const { return m_hasLanded && m_bounces.empty() && m_time >= m_arc.duration; }

 private:
  // One flight through the air.
  struct Arc {
    Vec3 from{0}, to{0};
    float gravity = 0, speed = 0, duration = 0;  // `speed` is upward, at its start

    static Arc over(Vec3 from, Vec3 to, float height, float gravity);
    Vec3 at(float time) const;
  };

  void bounce();

  Arc m_arc;
  float m_time = 0;                  // since the present flight began
  std::span<const float> m_bounces;  // those that are left
  float m_way = 0;                   // of the next one, along the road
  bool m_hasLanded = false;
};
