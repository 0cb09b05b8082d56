// Plays a chosen state of the animator on the same object whenever `PlayAnim` is called.
#pragma once

#include <string>

#include "engine/scene/Component.h"

class OstrunAnimator : public Component {
 public:
  static const Class description;

  std::string anim;  // the state
  float time = 0;    // where it begins; 1 is its end

  void PlayAnim();
};
