// The hero in a duel. The player's buttons lead him, and his strength is that of all runs.
#pragma once

#include "game/hero/control/DoublePress.h"
#include "game/pk/Fighter.h"

class PlayerControl;

class HeroFighter final : public Fighter {
 public:
  static const Class description;
  HeroFighter() : Fighter("AttackEffect") {}

  void init();               // when his model exists
  void takeGear();           // his pet comes after him, and he may buy something in the fight
  void CheckDoubleAttack();  // the button for blows
  bool acceptsButtons() const;

  int health() const override;
  int defence() const override;
  float blow() const override;
  void turn(bool toLeft) override;
  void onFrame() override;

 private:
  void setHealth(int value) override;
  void onLoss(int loss) override;
  void steer() override;
  void steerBlow() override;
  void afterBlows() override;
  void tell(const char* news) override;

  Ref<PlayerControl> m_control;
  DoublePress m_doublePress;
  bool m_isDouble = false;  // in this frame
};
