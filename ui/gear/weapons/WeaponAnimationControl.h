// Stands on a weapon that panels show: plays how it becomes stronger.
//
// <WeaponAnimationControl m_step="2" m_particle="Sparks" m_isPlayParticle="true" m_particlemDelay="0.6"/>
#pragma once

#include "engine/animation/TweenAnimation.h"
#include "engine/base/Callback.h"
#include "engine/base/Routine.h"

class Animator;

class WeaponAnimationControl final : public Component {
 public:
  static const Class description;

  float m_delay = 1;           // the part of the animation after which it counts as over
  Ref<Object> m_particle;      // shown after it
  float m_particlemDelay = 0;  // for so many seconds
  bool m_isPlayParticle = false;
  int m_step = 2;  // the stage of its line, 1 to 3

  Callback<> callBack;  // called once, when all is over

  void PlayWeaponAnimator(bool isPlay);  // false: only its tweens
  // Particles do not grow with the object by themselves.
  static void AdaptEffectScale(const Ref<Object>& effect);

  void onEnabled() override;

 private:
  void playTweens();
  Routine finish();

  Ref<Animator> m_animator;
  Refs<TweenAnimation> m_tweens;
  RoutineSlot m_finishing;
};
