// The part of a weapon that cuts, from one point to another. A `BladeTrail` in the hand shows its way.
//
//   <shape name="Sabre" mesh="Weapons/Sabre"><Blade from="0 0.4 0" to="0 1.2 0" colour="#ffe08a"/></shape>
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class Blade : public Component {
 public:
  static const Class description;

  Vec3 from{0, 0.4f, 0}, to{0, 1, 0};  // on its object
  Rgba colour{1, 0.88f, 0.6f, 1};      // of its streak
};
