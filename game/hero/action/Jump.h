// How the hero flies through the air to a place: evenly over the ground, and up and down in an arc.
#pragma once

#include "engine/math/Math.h"

class Jump {
 public:
  struct Arc {
    Vec3 start{0}, target{0};
    float seconds = 0;
    float climb = 0, gravity = 0;  // its speed upward at the start, and what that loses in a second
    float delay = 0;               // seconds until it begins
  };

  void begin(const Arc& arc);
  bool waits(float seconds);    // these seconds still belong to the delay
  Vec3 advance(float seconds);  // answers the way of this step
  bool isOver() const { return m_time >= m_arc.seconds; }
  bool isRising() const { return m_arc.climb > 0; }
  float secondsLeft() const { return m_arc.seconds - m_time; }
  const Arc& arc() const { return m_arc; }
  Vec3 way() const;  // over the ground

 private:
  Arc m_arc;
  Vec3 m_speed{0};
  float m_time = 0;
};
