// How a hit throws the hero: away from whoever hit him, slower and slower, and for hard hits up in an arc.
#pragma once

class Knockback {
 public:
  // `way` counts along the road, with its sign.
  void begin(float seconds, float way, float height);
  void advance(float seconds);
  bool isOver() const { return m_time >= m_duration; }

  float speed() const { return m_speed; }  // along the road
  float rise() const { return m_rise; }    // since the last step

 private:
  float m_time = 0, m_duration = 0;
  float m_speed = 0, m_slowing = 0;
  float m_climb = 0, m_gravity = 0, m_rise = 0;
};
