// The button with which a finger makes the hero of a duel roll.
#pragma once

#include "ui/hud/skills/CoolingButton.h"

class PKSkillRoll final : public CoolingButton {
 public:
  static const Class description;

  void OnClickSkill() override;
  void SetRollCDTime(float current, float maximum);  // the hero says when he can roll again
  bool isReady() const { return isCool(); }

  void onFrame() override {}

 private:
  float fullTime() const override { return CDTime; }
  float CDTime = 0;
};
