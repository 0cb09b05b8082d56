// Enemies that ask for another answer than a blow, as far as they can be seen.
#pragma once

#include "engine/base/Recycled.h"

class EnemyBase;

class Tricks {
 public:
  void look(const EnemyBase& enemy);

  bool burnsBeside(float place) const;  // who strikes there is burnt
  // To which side of the target its back is, for an attacker who stands before its shield; 0 for none.
  float wayRound(float target, float attacker) const;

 private:
  struct Foe {
    float place, facing;  // along the road; 1 for to the right, -1
    bool isBurning;       // else it holds up a shield
  };
  RecycledList<Foe> m_foes;
};
