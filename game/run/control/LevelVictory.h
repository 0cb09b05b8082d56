// How a level is won: its boxes fall, what they held is collected, and the hero shows his joy before the result comes.
#pragma once

#include "engine/base/Routine.h"
#include "game/hero/camera/CameraFlight.h"
#include "game/run/control/RewardBoxes.h"

class LevelVictory {
 public:
  Routine run(Ref<LevelModelManager> level);

  RewardBoxes boxes;

 private:
  static Routine playTime(Ref<LevelModelManager> level, float seconds);
  void clearRoad(LevelModelManager& level);
  Routine celebrate(Ref<LevelModelManager> level);

  CameraFlight m_flight;
};
