// Covers the screen for a moment, so that something can change unseen. Its object is the cover, with the motion that shows it
// and takes it away again.
//
//   m_black->play({*this, &GroundManager::swapRoads});
#pragma once

#include "engine/animation/TweenAnimation.h"
#include "engine/base/Routine.h"

class CoveredChange final : public Component {
 public:
  static const Class description;

  // `midway` runs when nothing can be seen. Callbacks of an earlier call that have not run yet are forgotten.
  void play(const Callback<>& midway, const Callback<>& end = {});

  void onDisabled() override { uncover(); }

 private:
  Routine cover();
  void uncover();

  Callback<> m_midway, m_end;
  RoutineSlot m_covering;
};
