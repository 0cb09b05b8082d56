// What a role can play: one operation for each animation.
#pragma once

#include "game/hero/model/AnimatorControl.h"

class PlayerAnimatorControl : public AnimatorControl {
 public:
  static const Class description;
};
