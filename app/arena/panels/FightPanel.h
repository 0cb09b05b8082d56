// Lies over the fight and shows the hero's health and how many foes are beaten. It also has the button for strikes.
#pragma once

#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"

class Health;

class FightPanel : public Component {
 public:
  static const Class description;

  Ref<Health> health;  // the gauge shows this health
  Ref<Slider> gauge, trace;
  Ref<Text> score;

  void showScore(int beaten);

  void onFirstFrame() override;

 private:
  void showHealth(float share);
};
