// How a virtual player fights a duel. Like people, he sees what the opponent does a moment later.
#pragma once

#include <deque>

#include "app/players/Controls.h"
#include "engine/base/Recycled.h"

// The share of the attacks against which he guards, and of the hits out of which he rolls.
struct DuelManner {
  bool walks = true, strikes = true;
  float guards = 0, rolls = 0;
};

class Duellist {
 public:
  void act(const DuelManner& manner, Controls& controls);  // in each frame
  void learn(Controls& controls);                          // instead, in the lessons of the first duel

 private:
  struct Sight {
    float way = 0;  // to the opponent, along the road
    bool isAttacking = false, isDown = false;
  };
  static Sight look();
  void roll(Controls& controls);
  void strike(Controls& controls, bool wants);

  std::deque<Sight, Recycling<Sight>> m_seen;
  bool m_wasAttacked = false, m_guards = false;  // against the present attack
  bool m_wasHurt = false;
  int m_rollFrame = 0;  // since he has begun to press; 0 when he does not roll
  float m_rollSide = 0;
  float m_pause = 0;  // seconds until he strikes again
};
