// A component that moves its object's parts once a frame, after the routines and before the late hooks, also
// while nothing is drawn.
#pragma once

#include "engine/scene/Class.h"

class PartMover : public Component {
 public:
  virtual void step(float seconds) = 0;

  void onEnabled() override;
  void onDisabled() override;

  static void stepAll();  // for the frame loop
};
