// What a pet can play: one operation for each animation.
#pragma once

#include "game/hero/model/AnimatorControl.h"

class PetAnimatorControl final : public AnimatorControl {
 public:
  static const Class description;

  void playStand() { SetTrigger("IsStand"); }
  void playRun() { SetTrigger("IsRun"); }
  void playAttack() { SetTrigger("IsAttack"); }
  void playLevelUp() { SetTrigger("IsLevelUp"); }
  void playPreviews() { SetTrigger("IsPreviews"); }
  void playSelect(int id) {
    SetTrigger("IsSelect");
    SetInteger("selectId", id + 1);
  }
};
