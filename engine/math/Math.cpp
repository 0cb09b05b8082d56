/*
 * Implements the engine's rotations, colours, boxes and matrices on top of glm's vectors. Public
 * angles are in degrees, forward is +z, and matrices are indexed by column, then row. A product of
 * rotations applies its right side first. Directions or quaternions that are too short to
 * normalise turn into zero or no rotation, and the functions built on them test for that instead
 * of dividing by a tiny length.
 */
#include "engine/math/Math.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>

namespace {

// Degrees in one radian: multiplying turns radians into degrees, dividing does the reverse.
constexpr float kDegrees = 180 / kPi;
// Compared with squared distances, so `same` accepts points less than 1e-5 apart.
constexpr float kEqualSquared = 1e-10f;

}  // namespace

// Turns about z first, then x, then y; `euler` takes angles apart in the same order. Quaternions
// hold half angles, hence the 2 in the divisor.
Quat Quat::fromEuler(Vec3 degrees) {
  Vec3 half = degrees / (2 * kDegrees);
  Quat x{std::sin(half.x), 0, 0, std::cos(half.x)};
  Quat y{0, std::sin(half.y), 0, std::cos(half.y)};
  Quat z{0, 0, std::sin(half.z), std::cos(half.z)};
  return y * x * z;
}

Quat Quat::fromAxis(Vec3 axis, float degrees) {
  Vec3 unit = ::normalized(axis);
  if (unit == Vec3(0)) return none();
  float half = degrees / (2 * kDegrees), s = std::sin(half);
  return {unit.x * s, unit.y * s, unit.z * s, std::cos(half)};
}

Quat Quat::fromTo(Vec3 from, Vec3 to) {
  Vec3 a = ::normalized(from), b = ::normalized(to);
  if (a == Vec3(0) || b == Vec3(0)) return none();
  float cosine = glm::dot(a, b);
  if (cosine < -0.999999f) {  // opposite directions: any axis at a right angle to them is right
    // The cross product vanishes for parallel vectors, so a direction close to the x axis is
    // crossed with `kUp` instead.
    Vec3 across = glm::cross(a, std::abs(a.x) < 0.9f ? kRight : kUp);
    return fromAxis(across, 180);
  }
  // The axis has the length sin(a) and w is 1 + cos(a). Normalised, these are the sine and cosine
  // of a/2, without any trigonometry: for 90 degrees, 1 and 1 become 0.707 each.
  Vec3 axis = glm::cross(a, b);
  return Quat{axis.x, axis.y, axis.z, 1 + cosine}.normalized();
}

Quat Quat::looking(Vec3 forward, Vec3 up) {
  Vec3 z = ::normalized(forward);
  if (z == Vec3(0)) return none();
  Vec3 x = ::normalized(glm::cross(up, z));
  // `up` is parallel to the direction or zero and cannot fix the roll, so the shortest turn from
  // forward is taken.
  if (x == Vec3(0)) return fromTo(kForward, z);
  Vec3 y = glm::cross(z, x);
  return fromMatrix(Mat4(Vec4(x, 0), Vec4(y, 0), Vec4(z, 0), Vec4(0, 0, 0, 1)));
}

Quat Quat::fromMatrix(const Mat4& m) {
  // The largest component is worked out first, so that nothing is divided by a number near 0.
  float trace = m[0][0] + m[1][1] + m[2][2];
  // The upper 3x3 part must be a pure rotation, as scale is not taken out. In each branch `s` is
  // four times the largest component: for the identity the trace is 3, `s` is 4 and w is 1.
  Quat q;
  if (trace > 0) {
    float s = std::sqrt(trace + 1) * 2;
    q = {(m[1][2] - m[2][1]) / s, (m[2][0] - m[0][2]) / s, (m[0][1] - m[1][0]) / s, s / 4};
  } else if (m[0][0] > m[1][1] && m[0][0] > m[2][2]) {
    float s = std::sqrt(1 + m[0][0] - m[1][1] - m[2][2]) * 2;
    q = {s / 4, (m[1][0] + m[0][1]) / s, (m[2][0] + m[0][2]) / s, (m[1][2] - m[2][1]) / s};
  } else if (m[1][1] > m[2][2]) {
    float s = std::sqrt(1 + m[1][1] - m[0][0] - m[2][2]) * 2;
    q = {(m[1][0] + m[0][1]) / s, s / 4, (m[2][1] + m[1][2]) / s, (m[2][0] - m[0][2]) / s};
  } else {
    float s = std::sqrt(1 + m[2][2] - m[0][0] - m[1][1]) * 2;
    q = {(m[2][0] + m[0][2]) / s, (m[2][1] + m[1][2]) / s, s / 4, (m[0][1] - m[1][0]) / s};
  }
  return q.normalized();
}

Vec3 Quat::euler() const {
  Mat4 m = normalized().matrix();
  // Rounding can push the sine slightly past 1, where `asin` would give NaN.
  float sinX = std::clamp(-m[2][1], -1.0f, 1.0f);
  Vec3 angles;
  angles.x = std::asin(sinX);
  if (std::abs(sinX) < 0.99999f) {
    angles.y = std::atan2(m[2][0], m[2][2]);
    angles.z = std::atan2(m[0][1], m[1][1]);
  } else {  // straight up or down, where y and z turn about the same axis: y gets the whole angle
    angles.y = std::atan2(-m[0][2], m[0][0]);
    angles.z = 0;
  }
  // The angles end up from 0 to below 360, so a pitch of -30 comes out as 330.
  return inCircle(angles * kDegrees);
}

void Quat::toAxis(Vec3& axis, float& degrees) const {
  Quat q = normalized();
  float s = std::sqrt(std::max(0.0f, 1 - q.w * q.w));
  degrees = 2 * std::acos(std::clamp(q.w, -1.0f, 1.0f)) * kDegrees;
  // Without a rotation there is no axis, and dividing by `s` would blow up rounding errors, so an
  // arbitrary axis is given.
  axis = s < 1e-5f ? kRight : Vec3(q.x, q.y, q.z) / s;
}

Quat Quat::inverse() const {
  // For a unit quaternion, turning the axis round is the whole inverse, hence the normalising
  // first.
  Quat q = normalized();
  return {-q.x, -q.y, -q.z, q.w};
}

Quat Quat::normalized() const {
  float squared = dot(*this, *this);
  if (squared < 1e-20f) return none();
  float factor = 1 / std::sqrt(squared);
  return {x * factor, y * factor, z * factor, w * factor};
}

Mat4 Quat::matrix() const {
  return poseMatrix(Vec3(0), *this, Vec3(1));
}

Quat operator*(const Quat& a, const Quat& b) {
  // A default `Quat{}` counts as no rotation and leaves the other factor as it is.
  if (a == Quat{}) return b == Quat{} ? Quat::none() : b;
  if (b == Quat{}) return a;
  return {a.w * b.x + a.x * b.w + a.y * b.z - a.z * b.y, a.w * b.y + a.y * b.w + a.z * b.x - a.x * b.z,
          a.w * b.z + a.z * b.w + a.x * b.y - a.y * b.x, a.w * b.w - a.x * b.x - a.y * b.y - a.z * b.z};
}

// Does the work of q * v * inverse(q) with two cross products. `q` must have unit length, as it is
// not normalised here.
Vec3 operator*(const Quat& q, Vec3 v) {
  Vec3 axis(q.x, q.y, q.z);
  Vec3 twice = 2.0f * glm::cross(axis, v);
  return v + q.w * twice + glm::cross(axis, twice);
}

float dot(const Quat& a, const Quat& b) {
  return a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w;
}

Quat slerp(Quat a, Quat b, float t) {
  a = a.normalized(), b = b.normalized(), t = clamp01(t);
  float cosine = dot(a, b);
  // q and -q are the same rotation. Flipping one sign makes the turn go the shorter way.
  if (cosine < 0) b = {-b.x, -b.y, -b.z, -b.w}, cosine = -cosine;
  // For nearly equal rotations the sine below comes close to 0, and the straight blend hardly
  // differs.
  if (cosine > 0.9995f) return blend(a, b, t);
  float angle = std::acos(cosine), whole = std::sin(angle);
  // The weights keep the speed of the turn even. With 60 degrees between the quaternions and `t`
  // at 0.5, both are 0.5 / 0.866 = 0.577.
  float fromA = std::sin((1 - t) * angle) / whole, fromB = std::sin(t * angle) / whole;
  return {a.x * fromA + b.x * fromB, a.y * fromA + b.y * fromB, a.z * fromA + b.z * fromB,
          a.w * fromA + b.w * fromB};
}

Quat blend(Quat a, Quat b, float t) {
  a = a.normalized(), b = b.normalized(), t = clamp01(t);
  // After the flip the two are at most at a right angle, so the mix cannot shrink to zero before
  // it is normalised.
  if (dot(a, b) < 0) b = {-b.x, -b.y, -b.z, -b.w};
  float s = 1 - t;
  return Quat{a.x * s + b.x * t, a.y * s + b.y * t, a.z * s + b.z * t, a.w * s + b.w * t}.normalized();
}

float angleBetween(const Quat& a, const Quat& b) {
  float cosine = std::min(1.0f, std::abs(dot(a.normalized(), b.normalized())));
  // Close to 1 a float cosine is too coarse for `acos`, so turns below about 0.11 degrees count as
  // 0.
  return cosine > 0.9999995f ? 0 : 2 * std::acos(cosine) * kDegrees;
}

bool sameRotation(const Quat& a, const Quat& b) {
  return std::abs(dot(a.normalized(), b.normalized())) > 0.9999995f;
}

Rgba8 Rgba::to8() const {
  // Clamped first, because converting a float outside the byte's range is undefined. The fraction
  // is cut off: 0.5 gives 127.
  auto channel = [](float v) { return static_cast<std::uint8_t>(clamp01(v) * 255); };
  return {channel(r), channel(g), channel(b), channel(a)};
}

Rgba Rgba::from8(Rgba8 c) {
  return {c.r / 255.0f, c.g / 255.0f, c.b / 255.0f, c.a / 255.0f};
}

Rgba operator*(const Rgba& a, const Rgba& b) {
  return {a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a};
}

Rgba blend(const Rgba& a, const Rgba& b, float t) {
  return {blend(a.r, b.r, t), blend(a.g, b.g, t), blend(a.b, b.b, t), blend(a.a, b.a, t)};
}

void Box::include(Vec3 point) {
  min = glm::min(min, point), max = glm::max(max, point);
}

void Box::include(const Box& other) {
  include(other.min), include(other.max);
}

Box Box::transformed(const Mat4& matrix) const {
  Vec3 half = size() * 0.5f, reach(0);
  // Adds up how far each turned half side reaches along the world's axes, which saves transforming
  // eight corners. The result encloses the turned box: a cube of side 2 turned by 45 degrees about
  // y becomes 2.83 wide.
  for (int axis = 0; axis < 3; ++axis) reach += glm::abs(Vec3(matrix[axis])) * half[axis];
  return around(transformPoint(matrix, centre()), reach * 2.0f);
}

// Boxes that merely touch overlap too, so `contains` includes points on the surface.
bool Box::overlaps(const Box& o) const {
  return min.x <= o.max.x && max.x >= o.min.x && min.y <= o.max.y && max.y >= o.min.y && min.z <= o.max.z &&
         max.z >= o.min.z;
}

bool Box::contains(Vec3 point) const {
  return overlaps({point, point});
}

float clamp01(float t) {
  // The comparison is false for NaN, which therefore becomes 0.
  return t > 0 ? std::min(t, 1.0f) : 0;
}

Vec3 inCircle(Vec3 degrees) {
  for (int i = 0; i < 3; ++i) {
    // `fmod` keeps the sign: 725 becomes 5, while -30 stays and is lifted to 330 by the next line.
    degrees[i] = std::fmod(degrees[i], 360.0f);
    if (degrees[i] < 0) degrees[i] += 360;
    if (degrees[i] >= 360) degrees[i] = 0;  // a number just below 0 has been rounded up to 360
  }
  return degrees;
}

float blend(float a, float b, float t) {
  return a + (b - a) * clamp01(t);
}
Vec2 blend(Vec2 a, Vec2 b, float t) {
  return a + (b - a) * clamp01(t);
}
Vec3 blend(Vec3 a, Vec3 b, float t) {
  return a + (b - a) * clamp01(t);
}
Vec4 blend(Vec4 a, Vec4 b, float t) {
  return a + (b - a) * clamp01(t);
}

Vec3 moveTowards(Vec3 from, Vec3 to, float atMost) {
  float rest = distance(from, to);
  // Gives exactly `to` once it is in reach, so repeated steps do not overshoot. The test for 0
  // matters when `atMost` is negative, where equal points would otherwise lead to a division by 0.
  return rest <= atMost || rest == 0 ? to : from + (to - from) / rest * atMost;
}

float moveTowards(float from, float to, float atMost) {
  return std::abs(to - from) <= atMost ? to : from + std::copysign(atMost, to - from);
}

// Blends length and direction apart: halfway between (2, 0, 0) and (0, 0, 4) lies a vector of
// length 3 at 45 degrees, where a straight blend would cut the corner.
Vec3 slerp(Vec3 a, Vec3 b, float t) {
  float size = blend(length(a), length(b), t);
  Quat turn = slerp(Quat::none(), Quat::fromTo(a, b), t);
  return turn * normalized(a) * size;
}

float length(Vec3 v) {
  return glm::length(v);
}
float distance(Vec3 a, Vec3 b) {
  return glm::length(b - a);
}

Vec3 normalized(Vec3 v) {
  float size = glm::length(v);
  // Returns exactly zero for a vector that is too short, which callers such as `fromAxis` and
  // `looking` compare against.
  return size > 1e-5f ? v / size : Vec3(0);
}

Vec2 normalized(Vec2 v) {
  float size = glm::length(v);
  return size > 1e-5f ? v / size : Vec2(0);
}

float angleBetween(Vec3 a, Vec3 b) {
  float sizes = std::sqrt(glm::dot(a, a) * glm::dot(b, b));
  return sizes < 1e-15f ? 0 : std::acos(std::clamp(glm::dot(a, b) / sizes, -1.0f, 1.0f)) * kDegrees;
}

Vec3 rotateAround(Vec3 point, Vec3 centre, Vec3 axis, float degrees) {
  return centre + Quat::fromAxis(axis, degrees) * (point - centre);
}

bool same(Vec2 a, Vec2 b) {
  return glm::dot(a - b, a - b) < kEqualSquared;
}
bool same(Vec3 a, Vec3 b) {
  return glm::dot(a - b, a - b) < kEqualSquared;
}
bool same(Vec4 a, Vec4 b) {
  return glm::dot(a - b, a - b) < kEqualSquared;
}

bool isFinite(float v) {
  return std::isfinite(v);
}
bool isFinite(Vec3 v) {
  return isFinite(v.x) && isFinite(v.y) && isFinite(v.z);
}
bool isFinite(const Quat& q) {
  return isFinite(q.x) && isFinite(q.y) && isFinite(q.z) && isFinite(q.w);
}

// Written out instead of multiplying matrices: this runs for every object that moves.
Mat4 poseMatrix(Vec3 position, const Quat& q, Vec3 scale) {
  // These are doubled already, so that `xx` below is 2 * x * x. `q` must have unit length, or the
  // matrix gets a scale of its own.
  float x = 2 * q.x, y = 2 * q.y, z = 2 * q.z;
  float xx = x * q.x, yy = y * q.y, zz = z * q.z;
  float xy = x * q.y, xz = x * q.z, yz = y * q.z;
  float wx = x * q.w, wy = y * q.w, wz = z * q.w;
  // The first three columns are the turned axes, each times its scale, and the last is the
  // position. A point is thus scaled, then turned, then moved.
  return Mat4(
      Vec4(1 - yy - zz, xy + wz, xz - wy, 0) * scale.x, Vec4(xy - wz, 1 - xx - zz, yz + wx, 0) * scale.y,
      Vec4(xz + wy, yz - wx, 1 - xx - yy, 0) * scale.z, Vec4(position, 1));
}

Vec3 transformPoint(const Mat4& m, Vec3 p) {
  // Takes w as 1 and does not divide by the resulting w, so it suits poses but not `perspective`.
  return Vec3(m[0]) * p.x + Vec3(m[1]) * p.y + Vec3(m[2]) * p.z + Vec3(m[3]);
}

// Leaves out the column with the position, since moving an object does not change a direction.
// Scale still applies.
Vec3 transformDirection(const Mat4& m, Vec3 d) {
  return Vec3(m[0]) * d.x + Vec3(m[1]) * d.y + Vec3(m[2]) * d.z;
}

Mat4 perspective(float verticalDegrees, float aspect, float near, float far) {
  float scale = 1 / std::tan(verticalDegrees / kDegrees / 2);
  Mat4 m(0);
  m[0][0] = scale / aspect;
  m[1][1] = scale;
  // Together with `m[3][2]` this maps depth `near` to -1 and `far` to 1 after the division by w,
  // which is z. The two must differ, and `near` must not be 0.
  m[2][2] = (far + near) / (far - near);
  m[2][3] = 1;  // forward is +z
  m[3][2] = -2 * far * near / (far - near);
  return m;
}

Mat4 orthographic(float width, float height, float near, float far) {
  Mat4 m(1);
  m[0][0] = 2 / width;
  m[1][1] = 2 / height;
  m[2][2] = 2 / (far - near);
  // Shifts depth so that `near` gives -1 and `far` gives 1: from 0 to 10, a depth of 5 becomes 5 *
  // 0.2 - 1 = 0.
  m[3][2] = -(far + near) / (far - near);
  return m;
}
