// The player's figure. It walks and strikes as it is told, by keys, fingers or a script.
//
//   hero->walk(1);     // to the right, until told otherwise
//   hero->strike();    // again while it strikes: the next blow of the chain
#pragma once

#include "app/arena/figures/Fighter.h"
#include "engine/base/Routine.h"

class Hero : public Fighter {
 public:
  static const Class description;

  float walkSpeed = 4.5f;

  void walk(float direction) { m_direction = direction; }
  void strike();  // at once, or when the present strike is over
  Routine walkTo(float place);

  void Turn();  // to where it is told to walk: between two strikes, too

  void onFrame() override;

 protected:
  void onBlow(const Blow& blow) override;

 private:
  bool isFree() const;  // to walk

  float m_direction = 0;
};
