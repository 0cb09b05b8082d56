// Plays the opening of a level, if it has one, and lets the game begin.
#pragma once

#include "engine/base/Routine.h"
#include "engine/scene/Component.h"

class StartCGCtrl final : public Component {
 public:
  static const Class description;

  bool isPlayCG = true;    // otherwise every level begins at once
  int trainCGLevelId = 2;  // it begins on a train

  void MovePlayer();  // on the train, before the first picture
  void StartCG();

 private:
  void BeginAtOnce();
  void BeginContest();
  Routine BeginOnTrain();
  Routine PlayCG();
  Routine gameStart();
  static void tellStory();
};
