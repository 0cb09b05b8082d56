// The effects around the hero: pickups, healing, and the props that make him stronger for a while.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class PlayerEffect final : public Component {
 public:
  static const Class description;
  static inline Singleton<PlayerEffect> instance;

  void ShowPickUpEffect() {}
  void ShowAddBloodEffect() {}
  void ShowAngryEffect() {}
  void ShowAttackEffect(float /*duration*/, int /*percent*/) {}
  void ShowDefendEffect(float /*duration*/, int /*percent*/) {}
  float PlayAddBlood() { return 0; }  // these answer the seconds that the effect takes
  float PlayAngry() { return 0; }
  void StopAllEffects() {}

  void HideAttackDefendIconEffect() {}
  void ShowAttackDefendIconEffect() {}
  void IsDefendIconShow() {}
  void IsAttackIconEffectShow() {}

  void onCreated() override { instance = this; }
};
