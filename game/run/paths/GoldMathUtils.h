// Smooth turns through several rotations. They work with quaternions as they are given, which need not have the length 1.
#pragma once

#include "engine/math/Math.h"

namespace GoldMathUtils {

float GetQuatLength(const Quat& q);
Quat GetQuatConjugate(const Quat& q);
Quat GetQuatLog(const Quat& q);
Quat GetQuatExp(const Quat& q);

// Unlike `slerp`, it takes the way that the signs of the two rotations say, even if that is the longer one.
Quat Slerp(const Quat& p, const Quat& q, float t);
// Where the rotation heads for as it passes `q1`.
Quat GetSquadIntermediate(const Quat& q0, const Quat& q1, const Quat& q2);
Quat GetQuatSquad(float t, const Quat& q0, const Quat& q1, const Quat& a0, const Quat& a1);

float Ease(float t, float k1, float k2);  // speeds up until k1 and slows down from k2 on

}  // namespace GoldMathUtils
