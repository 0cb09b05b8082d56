// Lets its object grow quickly from four fifths of its size to the whole, once or every few seconds.
#pragma once

#include "engine/animation/Motion.h"
#include "engine/scene/Class.h"

class TweenPop : public Component {
 public:
  static const Class description;

  float delay = 0, duration = 0.8f;
  Ease easeType = Ease::OutElastic;
  float cycleTime = 4;  // seconds from one pop to the delay of the next
  bool oneTime = true;
  Vec3 m_vec3Scale{0};  // the full size; zero means the size that the object has in the layout
  bool isAuto = true;   // starts whenever the component is enabled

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
