// Lets its object pop up from four fifths of its size: when it is shown, and now and then after that.
#pragma once

#include "engine/animation/Motion.h"
#include "engine/scene/Class.h"

class TweenPop : public Component {
 public:
  static const Class description;

  float delay = 0, duration = 0.8f;
  Ease easeType = Ease::OutElastic;
  float cycleTime = 4;  // from one to the delay of the next
  bool oneTime = true;
  Vec3 m_vec3Scale{0};  // at rest; zero: as the object stands in the layout
  bool isAuto = true;   // whenever it is enabled

  void init();
  void init(float delay);

  void onCreated() override { findRest(); }
  void onEnabled() override;
  void onDisabled() override;

 private:
  void findRest();
  Routine play();

  RoutineSlot m_play;
  Motion m_motion;
};
