// Vectors, rotations and colours in the game's left-handed space: x right, y up, z forward.
// All code that turns or projects uses the functions here, because GLM's `lookAt` and `perspective` are right-handed
// and its quaternion takes w first.
#pragma once

#include <cstdint>
#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>

using Vec2 = glm::vec2;
using Vec3 = glm::vec3;
using Vec4 = glm::vec4;
using Mat4 = glm::mat4;

constexpr float kPi = 3.14159265358979f;
constexpr Vec3 kRight{1, 0, 0}, kUp{0, 1, 0}, kForward{0, 0, 1};

// A rotation. Four zeros mean no rotation, because that is what a new record holds.
struct Quat {
  float x = 0, y = 0, z = 0, w = 0;

  static constexpr Quat none() { return {0, 0, 0, 1}; }
  static Quat fromEuler(Vec3 degrees);  // about z, then x, then y
  static Quat fromAxis(Vec3 axis, float degrees);
  static Quat fromTo(Vec3 from, Vec3 to);
  static Quat looking(Vec3 forward, Vec3 up = kUp);  // none() for a forward of zero length
  static Quat fromMatrix(const Mat4& rotation);

  Vec3 euler() const;  // degrees, each in [0, 360)
  void toAxis(Vec3& axis, float& degrees) const;
  Quat inverse() const;
  Quat normalized() const;  // none() for the all-zero one
  Mat4 matrix() const;

  bool operator==(const Quat&) const = default;
};

Quat operator*(const Quat& second, const Quat& first);
Vec3 operator*(const Quat& rotation, Vec3 v);
float dot(const Quat& a, const Quat& b);
Quat slerp(Quat a, Quat b, float t);
Quat blend(Quat a, Quat b, float t);               // blends each component and normalises the result
float angleBetween(const Quat& a, const Quat& b);  // degrees, 0 to 180
bool sameRotation(const Quat& a, const Quat& b);

struct Rgba8 {
  std::uint8_t r = 0, g = 0, b = 0, a = 0;
  bool operator==(const Rgba8&) const = default;
};

struct Rgba {
  float r = 1, g = 1, b = 1, a = 1;

  Rgba8 to8() const;  // clamped, then truncated
  static Rgba from8(Rgba8 colour);
  Rgba withAlpha(float alpha) const { return {r, g, b, alpha}; }
  bool operator==(const Rgba&) const = default;
};

Rgba operator*(const Rgba& a, const Rgba& b);
Rgba blend(const Rgba& a, const Rgba& b, float t);

struct Rect {
  float x = 0, y = 0, width = 0, height = 0;

  float right() const { return x + width; }
  float top() const { return y + height; }
  Vec2 centre() const { return {x + width / 2, y + height / 2}; }
  bool contains(Vec2 p) const { return p.x >= x && p.x < right() && p.y >= y && p.y < top(); }
  bool operator==(const Rect&) const = default;
};

// An axis-aligned box.
struct Box {
  Vec3 min{0}, max{0};

  static Box around(Vec3 centre, Vec3 size) { return {centre - size * 0.5f, centre + size * 0.5f}; }
  Vec3 centre() const { return (min + max) * 0.5f; }
  Vec3 size() const { return max - min; }
  void include(Vec3 point);
  void include(const Box& other);
  Box transformed(const Mat4& matrix) const;
  bool overlaps(const Box& other) const;  // also when they only touch
  bool contains(Vec3 point) const;
};

float clamp01(float t);
Vec3 inCircle(Vec3 degrees);             // each in [0, 360)
float blend(float a, float b, float t);  // every blend limits `t` to 0..1
Vec2 blend(Vec2 a, Vec2 b, float t);
Vec3 blend(Vec3 a, Vec3 b, float t);
Vec4 blend(Vec4 a, Vec4 b, float t);
Vec3 moveTowards(Vec3 from, Vec3 to, float atMost);
float moveTowards(float from, float to, float atMost);
Vec3 slerp(Vec3 a, Vec3 b, float t);

float length(Vec3 v);
float distance(Vec3 a, Vec3 b);
Vec3 normalized(Vec3 v);  // a vector of length 0 stays as it is
Vec2 normalized(Vec2 v);
float angleBetween(Vec3 a, Vec3 b);  // degrees, never negative
Vec3 rotateAround(Vec3 point, Vec3 centre, Vec3 axis, float degrees);

// Equal for the rules of the game: squared difference below 1e-10.
bool same(Vec2 a, Vec2 b);
bool same(Vec3 a, Vec3 b);
bool same(Vec4 a, Vec4 b);

bool isFinite(float v);
bool isFinite(Vec3 v);
bool isFinite(const Quat& q);

Mat4 poseMatrix(Vec3 position, const Quat& rotation, Vec3 scale);
Vec3 transformPoint(const Mat4& matrix, Vec3 point);
Vec3 transformDirection(const Mat4& matrix, Vec3 direction);
Mat4 perspective(float verticalDegrees, float aspect, float near, float far);
Mat4 orthographic(float width, float height, float near, float far);
