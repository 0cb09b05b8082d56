// The player's figure. Keys, fingers or a script tell it to walk and strike.
//
//   hero->walk(1);     // to the right, until the next call
//   hero->strike();    // during a strike: the next blow of the chain follows
#pragma once

#include "app/arena/figures/Fighter.h"
#include "engine/base/Routine.h"

class Hero : public Fighter {
 public:
  static const Class description;

  float walkSpeed = 4.5f;

  void walk(float direction) { m_direction = direction; }
  void strike();  // now, or as soon as the present strike is over
  Routine walkTo(float place);

  void Turn();  // to the side to which it shall walk; clips call it between two strikes

  void onFrame() override;

 protected:
  void onBlow(const Blow& blow) override;

 private:
  bool isFree() const;  // it does not strike and is not hurt, so it can walk

  float m_direction = 0;
};
