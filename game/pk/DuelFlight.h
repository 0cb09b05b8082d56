// How a hit throws a fighter of a duel: away from whoever hit him, slower and slower, and for hard hits up in an arc. Hits in
// the air raise him again, and the edge of the picture throws him back.
#pragma once

class DuelFlight {
 public:
  struct Throw {
    float height = 0, distance = 0;
    float slowing = 0;  // metres a second, each second; 0 keeps his speed in an arc
  };
  static constexpr float kLowest = 1.5f;  // he is in the air if he is thrown higher

  void begin(const Throw& hit, float direction);  // 1 or -1 along the road
  void land();                                    // at once
  float advance(float seconds);                   // answers the way along the road
  void bounce();

  float height() const { return m_height; }
  float top() const { return m_top; }
  float direction() const { return m_direction; }
  bool isMoving() const { return m_time < m_duration; }
  bool isOver() const { return !isMoving() && m_height <= 0; }
  bool hasPassedTop() const { return m_time >= m_rising; }

 private:
  void climb(float seconds);
  void drop(float seconds);

  float m_height = 0, m_top = 0;
  float m_time = 0, m_duration = 0, m_rising = 0;  // seconds
  float m_direction = 1, m_speed = 0, m_slowing = 0;
  float m_climb = 0;  // metres a second upward
  bool m_isDropping = false;
};
