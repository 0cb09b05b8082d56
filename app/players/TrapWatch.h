// What a player sees of the traps on a road. He learns how far one reaches by watching it, and passes right after its blade or
// beam has gone by.
#pragma once

#include <vector>

#include "engine/scene/Object.h"

class TurningTrap;

class TrapWatch {
 public:
  // A place along the road that nobody should enter now.
  struct Stretch {
    float from, to;
    bool isStruck;  // nor stay in
  };
  const std::vector<Stretch>& look();  // in each frame

 private:
  struct Known {
    Ref<TurningTrap> trap;
    float from = 0, to = 0;  // as far as he has seen it reach, from where it stands
    float away = 0;          // seconds since it has left the hero's way
  };
  void watch(TurningTrap& trap);

  std::vector<Known> m_known;
  std::vector<Stretch> m_closed;
};
