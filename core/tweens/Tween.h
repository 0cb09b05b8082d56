// One number on its way along a curve, told every frame. It waits for `Play`.
//
//   Tween& tween = Tween::AutoManagerTween(object, 0.5f, curve);
//   tween.OnUpdate.add(*this, [this](float value) { setAlpha(value); });
//   tween.Play();
#pragma once

#include "engine/base/Curve.h"
#include "engine/scene/Class.h"
#include "engine/scene/Signal.h"

class Tween : public Component {
 public:
  static const Class description;

  // Removes itself after its last pass.
  static Tween& AutoManagerTween(Object& go, float duration, const Curve& curve);

  Signal<> OnComplete;  // whoever wants another run calls `Play`
  Signal<float> OnUpdate;

  void Play();
  void SetDuration(float duration) { Duration = duration; }
  // Fits any curve into the duration and into values from 0 to 1. Without keys nothing changes.
  void SetCurve(const Curve& curve, float duration);

  float Duration = 0;  // of one pass
  float m_fMinValue = 0, m_fMaxValue = 1;
  int RepeatTimes = 1;  // 0 has no end
  bool Revert = false;  // backwards

  void onFrame() override;

 private:
  float valueAt(float time) const;
  void endPass();

  Curve m_pCurve;  // without keys, a straight line
  bool m_bPlaying = false;
  bool m_bAutoManager = false;
  float m_fLastTime = 0;      // of this pass
  int m_iHadRepeatTimes = 0;  // passes finished
};
