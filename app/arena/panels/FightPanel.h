// What lies over the fight: the hero's health, how many imps are beaten, and the big strike button.
#pragma once

#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"

class Health;

class FightPanel : public Component {
 public:
  static const Class description;

  Ref<Health> health;  // whose the gauge follows
  Ref<Slider> gauge, trace;
  Ref<Text> score;

  void showScore(int beaten);

  void onFirstFrame() override;

 private:
  void showHealth(float share);
};
