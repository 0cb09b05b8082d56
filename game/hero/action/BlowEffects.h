// The effects of one blow. They are found once; in the fight they only come to the fighter and go away again.
#pragma once

#include "core/toolkit/CommonTools.h"

class Animator;
struct PlayerAttackDataArray;

class BlowEffects {
 public:
  BlowEffects() = default;
  BlowEffects(Object& model, const PlayerAttackDataArray& blow);

  void begin();                 // those that have a delay follow later
  void advance(float seconds);  // time that counts for the delays
  void fade(float seconds);     // time that counts for those that show
  void setSpeed(float speed);
  void park();     // out of sight, but ready
  void release();  // back to their places in the model, switched off

 private:
  struct Effect {
    Ref<Object> object;
    CommonTools::Effects particles;
    Refs<Animator> animators;
    Vec3 place{0};              // in the model
    float delay = 0, left = 0;  // seconds until it begins
  };
  void show(Effect& effect);

  std::vector<Effect> m_effects;
  float m_shownFor = 0;  // seconds that are left
};
