// The way that a fighter makes with a blow: after a delay he starts at full speed, and then slows down to rest.
#pragma once

class Attacker;
struct PlayerAttackDataArray;

class Lunge {
 public:
  void begin(Attacker& attacker, const PlayerAttackDataArray& blow);
  // False during the delay.
  bool advance(Attacker& attacker, const PlayerAttackDataArray& blow, float seconds);

 private:
  void start(Attacker& attacker, const PlayerAttackDataArray& blow);

  float m_delay = 0, m_left = 0;  // seconds
  float m_speed = 0, m_slowing = 0;
};
