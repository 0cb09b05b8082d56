// Lets foes enter from both sides, more of them the more the hero has beaten. It uses beaten foes again. While it is
// disabled, no foe enters.
#pragma once

#include "core/pools/ObjectPool.h"
#include "engine/base/Routine.h"
#include "engine/scene/Signal.h"
#include "engine/scene/Template.h"

class FoeSpawner : public Component {
 public:
  static const Class description;

  Asset<Template> foe;
  Ref<Object> hero;
  float wing = 9;      // distance from the middle at which foes enter
  Signal<int> beaten;  // tells how many foes have been beaten so far

  void begin();
  void celebrate();  // call this when the hero is beaten

 private:
  Routine play();
  void sendOne();
  void takeBack(Object& imp);
  int mostAtOnce() const;

  ObjectPool<std::string> m_resting{Reuse::Oldest};
  RoutineSlot m_playing;
  int m_onStage = 0, m_sent = 0, m_beaten = 0;
};
