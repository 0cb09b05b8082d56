/*
 * Turns the elapsed share of a change into the share of its way. `eased` picks the curve: the "in"
 * eases call their function directly, while `out` and `inOut` derive the others from it by
 * mirroring. A new ease needs a case in `eased` and an entry in `names`.
 */
#include "engine/animation/Ease.h"

#include "engine/math/Math.h"

namespace {

// Each function is the "in" form. The "out" form is the same curve run backward, and "in-out" is one half of each.
float sine(float t) {
  return 1 - std::cos(t * kPi / 2);
}
float quad(float t) {
  return t * t;
}
float cubic(float t) {
  return t * t * t;
}
float back(float t) {
  constexpr float kTooFar = 1.70158f;  // goes beyond its end by a tenth of the way
  // Negative until t is about 0.63, and lowest near 0.42, at -0.1.
  return t * t * ((kTooFar + 1) * t - kTooFar);
}
float elastic(float t) {
  constexpr float kSwing = 0.3f;
  // The formula alone would give about -0.0005 for 0, and a change would begin with a small step.
  if (t <= 0 || t >= 1) return t;
  return -std::exp2(10 * (t - 1)) * std::sin((t - 1 - kSwing / 4) * 2 * kPi / kSwing);
}
float bounce(float t) {
  constexpr float kSteepness = 7.5625f, kHopEnds[] = {1 / 2.75f, 2 / 2.75f, 2.5f / 2.75f, 1};
  // The first hop is centred on the landing, so only half of it is used and t = 1 meets its top.
  float fromLanding = 1 - t, start = -kHopEnds[0];
  for (float end : kHopEnds) {
    float middle = (start + end) / 2, half = (end - start) / 2;
    // A parabola that is 0 at both ends of the hop. The narrower hops are lower: 1, 1/4, 1/16,
    // 1/64.
    if (fromLanding <= end) return kSteepness * (quad(half) - quad(fromLanding - middle));
    start = end;
  }
  return 0;
}

float out(float (*in)(float), float t) {
  return 1 - in(1 - t);
}
float inOut(float (*in)(float), float t) {
  // Both halves meet at 0.5. With `quad`, 0.75 gives 1 - 0.25 / 2 = 0.875.
  return t < 0.5f ? in(2 * t) / 2 : 1 - in(2 - 2 * t) / 2;
}

}  // namespace

float eased(Ease ease, float t) {
  switch (ease) {
    case Ease::Linear:
      return t;
    case Ease::InSine:
      return sine(t);
    case Ease::OutSine:
      return out(sine, t);
    case Ease::InOutSine:
      return inOut(sine, t);
    case Ease::InQuad:
      return quad(t);
    case Ease::OutQuad:
      return out(quad, t);
    case Ease::InOutQuad:
      return inOut(quad, t);
    case Ease::InCubic:
      return cubic(t);
    case Ease::OutCubic:
      return out(cubic, t);
    case Ease::InOutCubic:
      return inOut(cubic, t);
    case Ease::InBack:
      return back(t);
    case Ease::OutBack:
      return out(back, t);
    case Ease::OutElastic:
      return out(elastic, t);
    case Ease::OutBounce:
      return out(bounce, t);
  }
  return t;
}

const Names& names(Ease) {
  static const Names table{
      {"Linear", Ease::Linear},         {"InSine", Ease::InSine},      {"OutSine", Ease::OutSine},
      {"InOutSine", Ease::InOutSine},   {"InQuad", Ease::InQuad},      {"OutQuad", Ease::OutQuad},
      {"InOutQuad", Ease::InOutQuad},   {"InCubic", Ease::InCubic},    {"OutCubic", Ease::OutCubic},
      {"InOutCubic", Ease::InOutCubic}, {"InBack", Ease::InBack},      {"OutBack", Ease::OutBack},
      {"OutElastic", Ease::OutElastic}, {"OutBounce", Ease::OutBounce}};
  return table;
}
