// Geometry for roads and for aiming. `Lerp` also takes a `t` below 0 or above 1, which `blend` does not.
#pragma once

#include <limits>
#include <optional>
#include <vector>

#include "engine/math/Math.h"

namespace MathUtils {

// Lines. `t` tells where on the line through A and B the nearest point lies: 0 at A, 1 at B. Functions that ignore y
// measure `t` on the ground. For a line without length `t` is not a number.
Vec3 ProjectPointToLineSegment(Vec3 A, Vec3 B, Vec3 p, float& t);
Vec3 ProjectPointToLineSegmentWithoutClamping(Vec3 A, Vec3 B, Vec3 p);
float ProjectPointToLineSegmentAndReturnT(Vec3 A, Vec3 B, Vec3 p);
Vec3 ProjectPointToLineSegmentIgnoringY(Vec3 A, Vec3 B, Vec3 p, float& t);
Vec3 ProjectPointToLineSegmentIgnoringYWithoutClamping(Vec3 A, Vec3 B, Vec3 p);
float ProjectPointToLineSegmentIgnoringYAndReturnT(Vec3 A, Vec3 B, Vec3 p);
// The point in the middle between a1 and b1. The other two points do not matter.
Vec3 LineIntersection(Vec3 a1, Vec3 a2, Vec3 b1, Vec3 b2);

// Planes, given by a normal and a point, or by the four numbers of their equation.
float PointPlaneDistance(Vec3 point, Vec3 planeNormal, Vec3 planePoint);
Vec3 PointPlaneProjection(Vec3 point, Vec3 planeNormal, Vec3 planePoint);
Vec4 PlaneEquation(Vec3 planeNormal, Vec3 planePoint);
Mat4 CalculateReflectionMatrix(Vec4 plane);

// Curves, for `t` from 0 to 1.
Vec3 BezierInterpolation(Vec3 p0, Vec3 p1, Vec3 p2, float t);
// Any other `t` gives an end.
Vec3 BezierDeCasteljau(Vec3 p0, Vec3 tangentP0, Vec3 tangentP1, Vec3 p1, float t);
Vec3 CubicInterpolation(Vec3 p0, Vec3 p1, Vec3 p2, Vec3 p3, float x);  // runs from p1 to p2
Vec3 CubicHermitSpline(Vec3 p0, Vec3 m0, Vec3 p1, Vec3 m1, float t);

// Aiming: finds where a shot of that speed meets a target that moves on as it does now. False when it never does.
bool CalculateIntersection(Vec2 srcPos, Vec2 targetPos, Vec2 targetVelocity, float firingSpeed,
                           Vec2& shootAtPosition);
bool CalculateIntersection(Vec3 srcPos, Vec3 targetPos, Vec3 targetVelocity, float firingSpeed,
                           Vec3& shootAtPosition);
std::optional<Vec2> SolveQuadratic(float a, float b, float c);

// Turning and easing.
Quat QuaternionFromMatrix(const Mat4& m);
Quat RotateTowards(const Quat& from, const Quat& to, float maxDegreesDelta);
float AngleSigned(Vec3 a, Vec3 b, Vec3 n);  // degrees from a to b, positive as seen against n
float SmoothDamp(float current, float target, float& currentVelocity, float smoothTime, float maxSpeed,
                 float deltaTime);
float SmoothDamp(float current, float target, float& currentVelocity, float smoothTime,
                 float maxSpeed = std::numeric_limits<float>::infinity());
Rgba SmoothStep(const Rgba& from, const Rgba& to, float t);
Rgba8 Lerp(Rgba8 a, Rgba8 b, float t);
template <class T>
T Lerp(T from, T to, float t) {
  return from + (to - from) * t;
}

// Chance.
Vec3 InsideUnitHemisphere(Vec3 up = kUp);
int RandomSign();
std::vector<int> RandomArrayInRange(int min, int max);  // min to max - 1, shuffled

// Numbers.
float SqrMagnitude(float dx, float dy);
float GetMaxComponent(Vec3 v);
Box NewBounds(Vec3 center, Vec3 size);  // the size may be negative
float InvSqrt(float x);                 // the first three digits are right
void BenchmarkInvSqrt();

}  // namespace MathUtils
