// Sends the foes on stage, from both wings and more of them the further the hero gets, and takes them back for their
// next entrance. While it is disabled nobody comes.
#pragma once

#include "core/pools/ObjectPool.h"
#include "engine/base/Routine.h"
#include "engine/scene/Signal.h"
#include "engine/scene/Template.h"

class Troupe : public Component {
 public:
  static const Class description;

  Asset<Template> foe;
  Ref<Object> hero;
  float wing = 9;      // how far from the middle they come on
  Signal<int> beaten;  // how many, all in all

  void begin();
  void celebrate();  // the hero is down

 private:
  Routine play();
  void sendOne();
  void takeBack(Object& imp);
  int mostAtOnce() const;

  ObjectPool<std::string> m_resting{Reuse::Oldest};
  RoutineSlot m_playing;
  int m_onStage = 0, m_sent = 0, m_beaten = 0;
};
