/*
 * Counts the time of a pass, turns it into a value in each frame and emits it. `Play` resets time
 * and passes and sets the flag without which `onFrame` does nothing. When the time is up,
 * `endPass` emits the exact end value and then chooses between another pass, a fresh start and the
 * end.
 */
#include "core/tweens/Tween.h"

#include "engine/base/Clock.h"

const Class Tween::description =
    Class::of<Tween>("Tween")
        .FIELDS(Tween, OnComplete, OnUpdate, Duration, m_fMinValue, m_fMaxValue, RepeatTimes, Revert)
        .field("curve", &Tween::m_pCurve)
        .operation("Play", &Tween::Play);

Tween& Tween::AutoManagerTween(Object& go, float duration, const Curve& curve) {
  Tween& tween = go.add<Tween>();
  tween.Duration = duration;
  tween.m_bAutoManager = true;
  tween.m_pCurve = curve;
  return tween;
}

void Tween::Play() {
  m_fLastTime = 0;
  m_bPlaying = true;
  m_iHadRepeatTimes = 0;
}

void Tween::SetCurve(const Curve& curve, float duration) {
  // Comes first, because the keys below are scaled to `Duration`.
  if (duration > 0) Duration = duration;
  if (curve.keys.empty()) return;
  auto range = [&](float Curve::Key::*side) {
    auto [least, most] = std::minmax_element(
        curve.keys.begin(), curve.keys.end(), [&](auto& a, auto& b) { return a.*side < b.*side; });
    float size = *most.*side - *least.*side;
    // A single key or a flat curve has size 0; 1 takes its place as the divisor.
    return std::pair(*least.*side, size == 0 ? 1 : size);
  };
  auto [start, seconds] = range(&Curve::Key::time);
  auto [lowest, height] = range(&Curve::Key::value);
  m_pCurve = curve;
  for (Curve::Key& key : m_pCurve.keys) {
    // Slopes change with both scales. A curve of 2 seconds and height 10, squeezed into 1 second
    // and height 1, has its slopes multiplied by 0.2.
    float steeper = Duration > 0 ? seconds / (height * Duration) : 0;
    key = {(key.time - start) * Duration / seconds, (key.value - lowest) / height, key.in * steeper,
           key.out * steeper};
  }
}

void Tween::onFrame() {
  if (!m_bPlaying) return;
  // Checked before the time moves on. A duration of 0 thus goes straight to `endPass`, and
  // `valueAt` never divides by it.
  bool isOver = m_fLastTime >= Duration;
  isOver ? endPass() : OnUpdate.emit(valueAt(Revert ? Duration - m_fLastTime : m_fLastTime));
  bool beginsAnew = isOver && RepeatTimes == 0;  // the next frame shows the start value
  if (!beginsAnew) m_fLastTime += Clock::delta();
}

float Tween::valueAt(float time) const {
  return m_pCurve.keys.empty() ? blend(m_fMinValue, m_fMaxValue, time / Duration) : m_pCurve.at(time);
}

void Tween::endPass() {
  // Cleared before the signals, so a `Play` called by a listener of `OnComplete` is not undone
  // here.
  m_bPlaying = false;
  OnUpdate.emit(Revert ? m_fMinValue : m_fMaxValue);
  ++m_iHadRepeatTimes;
  // An endless tween never emits `OnComplete`.
  if (RepeatTimes == 0) return Play();
  if (m_iHadRepeatTimes < RepeatTimes) {
    m_fLastTime = 0;
    m_bPlaying = true;
    return;
  }
  bool runsAgain = false;
  OnComplete.emit(runsAgain);
  // `Play` also resets the passes: with `RepeatTimes` 3, all three run again.
  if (runsAgain) return Play();
  if (m_bAutoManager) destroy();
}
