// The model of a role: its weapons, its wings, its golden armour, and the animations of all of them.
#pragma once

#include "engine/scene/Component.h"

class PlayerAnimatorControl;

class PlayerModelController final : public Component {
 public:
  static const Class description;

  Ref<PlayerAnimatorControl> aniControl, wingControl;
  bool isWingShow = true;  // the player wants to see them

  void PutOnWeapon(int /*weaponId*/) {}
  void ShowWing(bool /*show*/) {}
  void ShowGoldDress(bool /*showGold*/) {}
  bool CheckWingShow() const { return false; }
  void PlayHurtEffect() {}

  // On the body, and on the wings while they show.
  void SetInteger(std::string_view /*name*/, int /*value*/) {}
  void ResetTrigger() {}
  void SetAnimatorSpeed(float /*speed*/) {}
  void PlayOpenning(const std::string& /*state*/) {}
  void PlayEnterScene(const std::string& /*state*/) {}
  void PlayUIStand(int /*weaponId*/) {}
};
