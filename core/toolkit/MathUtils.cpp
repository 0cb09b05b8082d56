/*
 * Computes nearest points on lines and planes, points on curves, aiming points, eased values and
 * random picks. The line functions share one path: the first step finds `t`, the second turns it
 * into a point, with or without clamping. Those that ignore y flatten their input for `t` alone
 * and then place the point on the original line, so it keeps that line's height. Both aiming
 * functions use one template, which relies on `SolveQuadratic`.
 */
#include "core/toolkit/MathUtils.h"

#include <bit>
#include <chrono>
#include <glm/geometric.hpp>

#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/base/Random.h"

namespace {

// A coefficient smaller than this counts as zero, which keeps `SolveQuadratic` from dividing by
// it.
constexpr float kNothing = 1e-6f;

Vec3 onGround(Vec3 v) {
  return {v.x, 0, v.z};
}

// `t` is not a number when A and B are the same point.
Vec3 along(Vec3 A, Vec3 B, float t) {
  return std::isnan(t) ? B : MathUtils::Lerp(A, B, t);
}

// Both comparisons are false when `t` is not a number, so that case reaches `along` and gives B.
Vec3 clampedTo(Vec3 A, Vec3 B, float t) {
  return t < 0 ? A : t > 1 ? B : along(A, B, t);
}

// Finds the time at which the target is as far from `from` as the shot has flown. The smaller root
// is the earlier meeting; if it is negative, the larger one is tried. For a resting target 10 away
// and a speed of 5, the equation has a = -25, b = 0, c = 100 and the roots 2 and -2, so the time
// is 2 and the aim is the target itself.
template <class V>
bool intercept(V from, V target, V velocity, float speed, V& aim) {
  V rest = target - from;
  auto times = MathUtils::SolveQuadratic(
      glm::dot(velocity, velocity) - speed * speed, 2 * glm::dot(velocity, rest), glm::dot(rest, rest));
  float time = 0;
  if (times) {
    time = std::min(times->x, times->y);
    if (time < 0) time = std::max(times->x, times->y);
  }
  // Without a meeting the aim is overwritten with zero, so callers must look at the result before
  // they use it.
  aim = time > 0 ? target + velocity * time : V(0);
  return time > 0;
}

template <class Round>
double secondsFor(Round&& round) {
  auto start = std::chrono::steady_clock::now();
  // `volatile` makes each read and write happen, so the loop is not optimized away although nobody
  // uses the sum.
  volatile float sum = 10;
  for (int i = 0; i < 100000; ++i) sum = sum + round(sum);
  return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

}  // namespace

namespace MathUtils {

// Dividing by the squared length makes `t` a share of the line and not a distance. With A at 0, B
// at 10 and p at 4 on one axis, 40 / 100 gives 0.4.
float ProjectPointToLineSegmentAndReturnT(Vec3 A, Vec3 B, Vec3 p) {
  return glm::dot(p - A, B - A) / glm::dot(B - A, B - A);
}

Vec3 ProjectPointToLineSegment(Vec3 A, Vec3 B, Vec3 p, float& t) {
  // The caller gets `t` unclamped: below 0 or above 1 it tells that p lies beyond an end, while
  // the point returned is that end.
  t = ProjectPointToLineSegmentAndReturnT(A, B, p);
  return clampedTo(A, B, t);
}

Vec3 ProjectPointToLineSegmentWithoutClamping(Vec3 A, Vec3 B, Vec3 p) {
  return along(A, B, ProjectPointToLineSegmentAndReturnT(A, B, p));
}

float ProjectPointToLineSegmentIgnoringYAndReturnT(Vec3 A, Vec3 B, Vec3 p) {
  return ProjectPointToLineSegmentAndReturnT(onGround(A), onGround(B), onGround(p));
}

Vec3 ProjectPointToLineSegmentIgnoringY(Vec3 A, Vec3 B, Vec3 p, float& t) {
  // A vertical line has no length on the ground, so it gives B.
  t = ProjectPointToLineSegmentIgnoringYAndReturnT(A, B, p);
  return clampedTo(A, B, t);
}

Vec3 ProjectPointToLineSegmentIgnoringYWithoutClamping(Vec3 A, Vec3 B, Vec3 p) {
  return along(A, B, ProjectPointToLineSegmentIgnoringYAndReturnT(A, B, p));
}

Vec3 LineIntersection(Vec3 a1, Vec3, Vec3 b1, Vec3) {
  return Lerp(a1, b1, 0.5f);
}

// Positive on the side the normal points to. It is a true distance only for a normal of length 1,
// which the projection below needs too.
float PointPlaneDistance(Vec3 point, Vec3 planeNormal, Vec3 planePoint) {
  return glm::dot(planeNormal, point - planePoint);
}

Vec3 PointPlaneProjection(Vec3 point, Vec3 planeNormal, Vec3 planePoint) {
  return point - planeNormal * PointPlaneDistance(point, planeNormal, planePoint);
}

// The fourth number makes the sum zero for points on the plane when the equation is applied to (x,
// y, z, 1).
Vec4 PlaneEquation(Vec3 planeNormal, Vec3 planePoint) {
  return Vec4(planeNormal, -glm::dot(planeNormal, planePoint));
}

// Expects a normal of length 1. The last column turns the plane's offset into a shift. For the
// plane y = 1, given as (0, 1, 0, -1), the y row becomes 2 - y, so 3 is mirrored to -1.
Mat4 CalculateReflectionMatrix(Vec4 plane) {
  Mat4 m(1);
  for (int column = 0; column < 4; ++column)
    for (int row = 0; row < 3; ++row) m[column][row] -= 2 * plane[row] * plane[column];
  return m;
}

Vec3 BezierInterpolation(Vec3 p0, Vec3 p1, Vec3 p2, float t) {
  float rest = 1 - t;
  return rest * rest * p0 + 2 * rest * t * p1 + t * t * p2;
}

// The two tangents are points that pull the curve, not directions. Blending the four points gives
// three, those give two, and these give the result.
Vec3 BezierDeCasteljau(Vec3 p0, Vec3 tangentP0, Vec3 tangentP1, Vec3 p1, float t) {
  Vec3 a = blend(p0, tangentP0, t), b = blend(tangentP0, tangentP1, t), c = blend(tangentP1, p1, t);
  return blend(blend(a, b, t), blend(b, c, t), t);
}

// The outer points only set the slopes: half of p2 - p0 at p1, and half of p3 - p1 at p2.
// Neighbouring pieces that share their points therefore join without a corner.
Vec3 CubicInterpolation(Vec3 p0, Vec3 p1, Vec3 p2, Vec3 p3, float x) {
  Vec3 bend = 2.0f * p0 - 5.0f * p1 + 4.0f * p2 - p3 + x * (3.0f * (p1 - p2) + p3 - p0);
  return p1 + 0.5f * x * (p2 - p0 + x * bend);
}

// Here m0 and m1 are directions. Their weights are 0 at both ends, so they bend the curve without
// moving its ends.
Vec3 CubicHermitSpline(Vec3 p0, Vec3 m0, Vec3 p1, Vec3 m1, float t) {
  float t2 = t * t, t3 = t2 * t;
  return (2 * t3 - 3 * t2 + 1) * p0 + (t3 - 2 * t2 + t) * m0 + (3 * t2 - 2 * t3) * p1 + (t3 - t2) * m1;
}

bool CalculateIntersection(Vec2 srcPos, Vec2 targetPos, Vec2 targetVelocity, float firingSpeed,
                           Vec2& shootAtPosition) {
  return intercept(srcPos, targetPos, targetVelocity, firingSpeed, shootAtPosition);
}

bool CalculateIntersection(Vec3 srcPos, Vec3 targetPos, Vec3 targetVelocity, float firingSpeed,
                           Vec3& shootAtPosition) {
  return intercept(srcPos, targetPos, targetVelocity, firingSpeed, shootAtPosition);
}

std::optional<Vec2> SolveQuadratic(float a, float b, float c) {
  // Without a square term the equation is linear, and its one root fills both places, so callers
  // can still take the least and the greatest. If b vanishes too, there is either no root or, with
  // c near 0, any number fits and 0 is given.
  if (std::abs(a) < kNothing) {
    if (std::abs(b) >= kNothing) return Vec2(-c / b);
    return std::abs(c) < kNothing ? std::optional(Vec2(0)) : std::nullopt;
  }
  float inside = b * b - 4 * a * c;
  // Written as a negation so that a value that is not a number also ends here.
  if (!(inside >= 0)) return std::nullopt;
  float root = std::sqrt(inside);
  // The order of the roots depends on the sign of `a`: a negative one puts the larger root first.
  return Vec2(-b - root, root - b) / (2 * a);
}

Quat QuaternionFromMatrix(const Mat4& m) {
  return Quat::looking(Vec3(m[2]), Vec3(m[1]));
}

Quat RotateTowards(const Quat& from, const Quat& to, float maxDegreesDelta) {
  float angle = angleBetween(from, to);
  // Equal rotations must return here, or the share below would divide by zero. With 90 degrees
  // between them and a limit of 30, the share is a third.
  if (maxDegreesDelta == 0 || angle == 0) return from;
  return slerp(from, to, maxDegreesDelta / angle);
}

// The lengths of a and b cancel out in the arc tangent, so they need not be 1. That of n must be,
// and n should stand at right angles to both.
float AngleSigned(Vec3 a, Vec3 b, Vec3 n) {
  return std::atan2(glm::dot(n, glm::cross(a, b)), glm::dot(a, b)) * 180 / kPi;
}

float SmoothDamp(float current, float target, float& currentVelocity, float smoothTime, float maxSpeed,
                 float deltaTime) {
  if (deltaTime <= 0) return current;
  smoothTime = std::max(smoothTime, 0.0001f);
  // A damped spring that never swings past its target. The quotient is close to e^-x and faster.
  float stiffness = 2 / smoothTime;
  float x = stiffness * deltaTime;
  float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
  // The speed limit works through the distance: the spring feels at most this much of it, and
  // `next` adds the rest back unchanged.
  float furthest = maxSpeed * smoothTime;
  float away = glm::clamp(current - target, -furthest, furthest);
  float pull = (currentVelocity + stiffness * away) * deltaTime;
  float next = current - away + (away + pull) * decay;
  currentVelocity = (currentVelocity - stiffness * pull) * decay;
  // True while the target is not yet passed. From 4 towards 10, a `next` of 9 is returned, but 11
  // gives 10 and stops the motion.
  if ((target > current) != (next > target)) return next;
  currentVelocity = 0;
  return target;
}

float SmoothDamp(float current, float target, float& currentVelocity, float smoothTime, float maxSpeed) {
  return SmoothDamp(current, target, currentVelocity, smoothTime, maxSpeed, Clock::delta());
}

// The curve is flat at both ends: a `t` of 0.25 gives about 0.16, and 0.5 stays 0.5.
Rgba SmoothStep(const Rgba& from, const Rgba& to, float t) {
  float u = clamp01(t);
  return blend(from, to, u * u * (3 - 2 * u));
}

Rgba8 Lerp(Rgba8 a, Rgba8 b, float t) {
  auto channel = [t](int from, int to) { return static_cast<std::uint8_t>(int(from + (to - from) * t)); };
  return {channel(a.r, b.r), channel(a.g, b.g), channel(a.b, b.b), channel(a.a, b.a)};
}

Vec3 InsideUnitHemisphere(Vec3 up) {
  Vec3 point = Random::inUnitSphere();
  return normalized(point) * std::abs(glm::dot(point, up));
}

int RandomSign() {
  return Random::range(0, 2) == 0 ? -1 : 1;
}

std::vector<int> RandomArrayInRange(int min, int max) {
  std::vector<int> numbers(std::max(0, max - min));
  for (std::size_t i = 0; i < numbers.size(); ++i) numbers[i] = min + int(i);
  int count = int(numbers.size());
  // Swaps random pairs, at least twice as many as there are numbers. A place may be swapped with
  // itself.
  for (int swaps = Random::range(2 * count, 3 * count); swaps > 0; --swaps) {
    int one = Random::range(0, count), other = Random::range(0, count);
    std::swap(numbers[one], numbers[other]);
  }
  return numbers;
}

float SqrMagnitude(float dx, float dy) {
  return dx * dx + dy * dy;
}

float GetMaxComponent(Vec3 v) {
  return std::max({v.x, v.y, v.z});
}

Box NewBounds(Vec3 center, Vec3 size) {
  return Box::around(center, glm::abs(size));
}

// Takes positive numbers. For 0 the result is large but finite, not infinity.
float InvSqrt(float x) {
  // The shift halves the exponent, which gives a rough result. One step of Newton's method makes it better.
  float y = std::bit_cast<float>(0x5f3759df - (std::bit_cast<std::int32_t>(x) >> 1));
  return y * (1.5f - 0.5f * x * y * y);
}

void BenchmarkInvSqrt() {
  double slow = secondsFor([](float x) { return std::sqrt(x); });
  double fast = secondsFor([](float x) { return InvSqrt(x); });
  Console::information("Slow time: {} Fast time: {}", slow, fast);
}

}  // namespace MathUtils
