// Shows a new player how to roll, to strike and to guard in his first duel. `PKTutorial` goes through these lessons.
#pragma once

#include "engine/base/Callback.h"
#include "ui/hud/lessons/GameRunTeachingUI.h"

class PKGameRunTeachingUI final : public GameRunTeachingUI {
 public:
  static const Class description;

  void WelcomeToGame();  // and the first lesson
  // The callback runs when the one without a type is over, which ends them.
  void ShowTeaching(int index, const Callback<>& callBack = {});
  void pointAgain() { RefreshFinger(); }  // the player has not done it yet

 private:
  void announce(const Callback<>& callBack);
  void pointToRoll();
};
