// Shakes a camera at random: it jumps around its place, so many times a second.
//
//   shake->ShowShakeEffect(0.4f, 60, 20, 0.3f, 0, true);   // strong and quick first, then less and less
#pragma once

#include "engine/base/Routine.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class ShakeEffect final : public Component {
 public:
  static const Class description;

  // Set by the scene.
  Ref<Object> m_shakeTarget;
  float m_shakeDurationDefault = 0.1f;
  float m_shakeRateDefault = 90;
  float m_shakeStrenthDefault = 0.1f;
  bool m_isGame = true;  // it pauses with the run

  // Each has a value at the start and one at the end. While a shake lasts, only one with `isBreak` takes its place.
  void ShowShakeEffect();
  void ShowShakeEffect(float duration, float rate, float rateFinish, float strength, float strengthFinish,
                       bool isBreak);
  void ShowShakeEffect(float duration, float rate, float rateFinish, Vec3 strength, Vec3 strengthFinish,
                       bool isBreak);
  void HideShakeEffect();

  void onCreated() override { init(); }
  void onEnabled() override { init(); }

 private:
  struct Shake {
    float duration = 0, rate = 0, rateFinish = 0;
    Vec3 strength{0}, strengthFinish{0};
    bool isPerAxis = false;
  };

  void init();
  void start(const Shake& shake, bool isBreak);
  Routine shake(Shake shake);
  Vec3 jump(const Shake& shake, float progress) const;

  bool m_isInit = false;
  Vec3 m_originalPos{0};
  RoutineSlot m_shaking;
};
