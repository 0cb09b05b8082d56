/*
 * Interpolates rotations on the sphere of quaternions and eases the time for it. GetQuatSquad
 * blends two Slerp results, and its helper rotations come from GetSquadIntermediate, which works
 * through logarithm and exponential.
 */
#include "game/run/paths/GoldMathUtils.h"

namespace {

constexpr double kTooSmallToDivide = 0.0001, kSameDirection = 0.00001;

Quat weightedSum(const Quat& a, float shareA, const Quat& b, float shareB) {
  return {shareA * a.x + shareB * b.x, shareA * a.y + shareB * b.y, shareA * a.z + shareB * b.z,
          shareA * a.w + shareB * b.w};
}

}  // namespace

float GoldMathUtils::GetQuatLength(const Quat& q) {
  return std::sqrt(dot(q, q));
}

Quat GoldMathUtils::GetQuatConjugate(const Quat& q) {
  return {-q.x, -q.y, -q.z, q.w};
}

Quat GoldMathUtils::GetQuatLog(const Quat& q) {
  float angle = std::abs(q.w) < 1 ? std::acos(q.w) : 0;
  float sine = std::sin(angle);
  // For a tiny angle the quotient nears 1, so 1 stands in for a division by almost zero. A quarter
  // turn has an angle of 0.785 and a sine of 0.707, which gives a share of 1.11.
  float share = std::abs(sine) > kTooSmallToDivide ? angle / sine : 1;
  return {q.x * share, q.y * share, q.z * share, 0};
}

Quat GoldMathUtils::GetQuatExp(const Quat& q) {
  float angle = length(Vec3(q.x, q.y, q.z));
  float sine = std::sin(angle);
  float share = std::abs(sine) > kTooSmallToDivide ? sine / angle : 1;
  return {q.x * share, q.y * share, q.z * share, std::cos(angle)};
}

Quat GoldMathUtils::Slerp(const Quat& p, const Quat& q, float t) {
  float cosine = dot(p, q);
  if (1 + cosine <= kSameDirection) {
    Quat across{-p.y, p.x, -p.w, p.z};
    Quat turned = weightedSum(p, std::sin((1 - t) * kPi / 2), across, std::sin(t * kPi / 2));
    return {turned.x, turned.y, turned.z, p.z};
  }
  // Almost equal rotations have a sine near zero, by which the last line would divide; plain
  // shares are close enough here.
  if (1 - cosine <= kSameDirection) return weightedSum(p, 1 - t, q, t);
  float angle = std::acos(cosine), sine = std::sin(angle);
  return weightedSum(p, std::sin((1 - t) * angle) / sine, q, std::sin(t * angle) / sine);
}

Quat GoldMathUtils::GetSquadIntermediate(const Quat& q0, const Quat& q1, const Quat& q2) {
  Quat back = GetQuatConjugate(q1);
  // The conjugate undoes q1 only if its length is 1. Neighbours that lie evenly on both sides
  // cancel out, and the result is q1 itself.
  return q1 * GetQuatExp(weightedSum(GetQuatLog(back * q0), -0.25f, GetQuatLog(back * q2), -0.25f));
}

Quat GoldMathUtils::GetQuatSquad(float t, const Quat& q0, const Quat& q1, const Quat& a0, const Quat& a1) {
  // The outer share is 0 at both ends and 0.5 in the middle, so the curve passes exactly through
  // q0 and q1 and is only bent towards a0 and a1 between them.
  return Slerp(Slerp(q0, q1, t), Slerp(a0, a1, t), 2 * t * (1 - t));
}

float GoldMathUtils::Ease(float t, float k1, float k2) {
  if (t >= 1) return 1;
  float rise = 2 * k1 / kPi, fall = 1 - k2;
  // The total is the way covered at full speed 1 between k1 and k2 and along quarter sine waves
  // outside them; dividing by it makes the end 1. For 0.25 and 0.75 it is 0.159 + 0.5 + 0.159 =
  // 0.818, and t = 0.5 gives 0.409 / 0.818 = 0.5. With 0 and 1 the result is t itself.
  float total = rise + k2 - k1 + 2 * fall / kPi;
  float way = rise + t - k1;
  if (t < k1)
    way = k1 * (2 / kPi) * (std::sin(t / k1 * kPi / 2 - kPi / 2) + 1);
  else if (t >= k2)
    way = rise + k2 - k1 + fall * (2 / kPi) * std::sin((t - k2) / fall * kPi / 2);
  return way / total;
}
