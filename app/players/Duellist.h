// How a virtual player fights a duel. Like people, he sees what the opponent does a moment later.
#pragma once

#include "app/players/Controls.h"
#include "app/players/Reaction.h"
#include "app/players/RollKeys.h"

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

  Reaction<Sight> m_reaction{0.26f};             // seconds
  RollKeys m_roll{0.24f};                        // seconds
  bool m_wasAttacked = false, m_guards = false;  // against the present attack
  bool m_wasHurt = false;
  float m_pause = 0;  // seconds until he strikes again
};
