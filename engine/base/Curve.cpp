/*
 * Evaluates a curve from its keys. `at` first brings a time outside the keys back between them
 * with `folded`, then finds its two neighbours by binary search and lets `between` blend their
 * values and slopes with a cubic.
 */
#include "engine/base/Curve.h"

const Names& names(Curve::Beyond) {
  using enum Curve::Beyond;
  static const Names table{{"Constant", Constant}, {"Loop", Loop}, {"PingPong", PingPong}};
  return table;
}

const Record Curve::Key::description = Record::of<Curve::Key>("Key").FIELDS(Key, time, value, in, out);

const Record Curve::description = Record::of<Curve>("Curve").FIELDS(Curve, keys, before, after);

namespace {

// The time between the keys that has the same value as a time outside of them.
double folded(double time, double start, double end, Curve::Beyond beyond) {
  double length = end - start;
  if (beyond == Curve::Beyond::Constant || length <= 0) return glm::clamp(time, start, end);
  // With keys from 0 to 1, time 1.25 becomes 0.25 in a loop, but 0.75 in ping-pong, whose period
  // of 2 runs there and back.
  double period = beyond == Curve::Beyond::PingPong ? 2 * length : length;
  double into = std::fmod(time - start, period);
  // `fmod` keeps the sign of the time, so one before the start comes out negative.
  if (into < 0) into += period;
  return start + (into > length ? period - into : into);
}

float between(const Curve::Key& a, const Curve::Key& b, float time) {
  float span = b.time - a.time, t = (time - a.time) / span, s = 1 - t;
  return s * s * (1 + 2 * t) * a.value + t * t * (3 - 2 * t) * b.value + s * s * t * span * a.out -
         t * t * s * span * b.in;
}

}  // namespace

float Curve::at(double time) const {
  if (keys.empty()) return 0;
  float start = keys.front().time;
  if (time < start || time > end()) time = folded(time, start, end(), time < start ? before : after);
  // The first key strictly later than the time, so the span in `between` is not zero even where
  // two keys share a time.
  auto next =
      std::upper_bound(keys.begin(), keys.end(), time, [](double t, const Key& key) { return t < key.time; });
  if (next == keys.end()) return keys.back().value;
  if (next == keys.begin()) return next->value;
  return between(next[-1], *next, float(time));
}

float Curve::end() const {
  return keys.empty() ? 0 : keys.back().time;
}
