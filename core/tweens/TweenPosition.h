// Lets its object slide in from `m_vec3From` whenever it is shown.
#pragma once

#include "engine/animation/Motion.h"
#include "engine/scene/Class.h"
#include "engine/scene/Signal.h"

class TweenPosition : public Component {
 public:
  static const Class description;

  float delayTime = 0;
  Vec3 m_vec3From{0, -1280, 0};
  float duration = 0.8f;
  Signal<> m_eventStart, m_eventComplete;
  Vec3 m_vec3{0};  // where it ends; zero means the place that the object has in the layout

  void init();

  void onCreated() override { findRest(); }
  void onEnabled() override { init(); }

 private:
  void findRest();

  bool m_hasRest = false;  // `m_vec3` is known, and may be zero
  Motion m_motion;
};
