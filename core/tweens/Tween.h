// Moves one number along a curve and reports it in every frame. It does not start before `Play`.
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

  // The new tween removes itself after its last pass.
  static Tween& AutoManagerTween(Object& go, float duration, const Curve& curve);

  Signal<std::reference_wrapper<bool>> OnComplete;  // a listener that sets it has the tween run once more
  Signal<float> OnUpdate;

  void Play();
  void SetDuration(float duration) { Duration = duration; }
  // Takes a copy of the curve that lasts `duration` and runs from 0 to 1. A curve without keys changes nothing.
  void SetCurve(const Curve& curve, float duration);

  float Duration = 0;  // seconds of one pass
  float m_fMinValue = 0, m_fMaxValue = 1;
  int RepeatTimes = 1;  // 0 for ever
  bool Revert = false;  // plays backward

  void onFrame() override;

 private:
  float valueAt(float time) const;
  void endPass();

  Curve m_pCurve;  // a curve without keys counts as a straight line
  bool m_bPlaying = false;
  bool m_bAutoManager = false;
  float m_fLastTime = 0;      // seconds of this pass so far
  int m_iHadRepeatTimes = 0;  // passes finished
};
