// Moves, turns, scales, shakes an object, or changes any other value, over a time.
//
//   Motion::move(object, {0, 10, 0}, 0.3f).ease(Ease::OutBack).onDone(*this, [this] { close(); });
//   Motion::value(*this, 0.f, 1.f, 0.5f, [this](float alpha) { setAlpha(alpha); });
//   co_await Motion::scale(panel, Vec3(1), 0.2f).delay(0.1f);
//   image->fadeTo(0, 0.3f);                                       // widgets offer motions of their own
//
// A motion begins at once, goes on while the object of its target is switched off, and ends when its target is
// destroyed. Its end value is fixed when the motion is made. Its start value is read when it begins, after the delay.
#pragma once

#include <string>
#include <string_view>

#include "engine/animation/Ease.h"
#include "engine/base/Callback.h"
#include "engine/base/Routine.h"
#include "engine/math/Math.h"

class Object;
class Transform;

class Motion {
  template <class T>
  using Same = std::type_identity_t<T>;  // lets a lambda pass for a function of T

 public:
  // Positions and angles are local, except in `moveInWorld`. Angles are degrees; 360 is a full turn. When the anchor of a widget
  // moves meanwhile, all of its way moves with it.
  static Motion move(Object& object, Vec3 to, float seconds);
  static Motion moveInWorld(Object& object, Vec3 to, float seconds);
  static Motion rotate(Object& object, Vec3 to, float seconds);
  static Motion scale(Object& object, Vec3 to, float seconds);

  // Moves there in so many jumps of that height.
  static Motion jump(Object& object, Vec3 to, float height, int jumps, float seconds);

  // Swings `vibrato` times to and fro, at most `strength` far on each axis, less and less, and ends at the start value.
  // The direction of each swing differs from the last by up to `randomness` degrees.
  static Motion shakePosition(Object& object, float seconds, Vec3 strength, int vibrato = 10,
                              float randomness = 90);
  static Motion shakeRotation(Object& object, float seconds, Vec3 strength, int vibrato = 10,
                              float randomness = 90);
  static Motion shakeScale(Object& object, float seconds, Vec3 strength, int vibrato = 10,
                           float randomness = 90);

  // Changes any float, Vec2, Vec3, Vec4 or Rgba. The motion ends when `target` is destroyed.
  template <class T>
  static Motion value(const Entity& target, T from, Same<T> to, float seconds, Function<void(Same<T>)> set) {
    return Motion::to(
        target, [from] { return from; }, to, seconds, std::move(set));
  }
  // The same, but the start value is read by `get` when the motion begins.
  template <class T>
  static Motion to(const Entity& target, Function<Same<T>()> get, T to, float seconds,
                   Function<void(Same<T>)> set) {
    return start(
        target, [get = std::move(get)] { return pack(get()); }, pack(to), seconds,
        [set = std::move(set)](Vec4 value) { set(unpack<T>(value)); });
  }

  enum class Repeat { FromStart, ThereAndBack };

  // Settings. Give them in the statement that makes the motion.
  Motion& ease(Ease ease);                                      // OutQuad unless set
  Motion& delay(float seconds);                                 // adds to a delay that was set before
  Motion& loops(int count, Repeat repeat = Repeat::FromStart);  // number of passes; -1 for ever
  template <class T>
  Motion& from(T value) {  // the target takes this value at once
    return startAt(pack(value));
  }
  Motion& onStart(const Entity& owner, Function<void()> run);  // runs when the delay is over
  Motion& onDone(const Entity& owner, Function<void()> run);   // does not run when the motion is stopped

  Motion() = default;  // a motion that has ended
  bool isRunning() const { return m_handle.target(); }
  void stop() const;  // the target stays where it is now
  static void stopAll(const Entity& target);
  float length() const;  // seconds, with the delay and all passes

  operator Wait() const;  // for co_await: waits until the motion has ended in any way

  static void stepAll();  // for the frame loop

 private:
  friend class MotionSequence;
  struct Running;

  explicit Motion(const Entity& running) : m_handle(&running) {}
  Running* running() const;
  static std::vector<std::unique_ptr<Running>>& all();
  static Motion start(const Entity& target, Function<Vec4()> get, Vec4 to, float seconds,
                      Function<void(Vec4)> set);
  // A motion without length that only calls.
  static Motion call(const Entity& owner, Function<void()> run);
  static Motion ofPose(Object& object, Vec3 (Transform::*get)() const, void (Transform::*set)(Vec3), Vec3 to,
                       float seconds);
  Motion& shake(Vec3 strength, int vibrato, float randomness);
  Motion& startAt(Vec4 value);

  static Vec4 pack(float v) { return Vec4(v, 0, 0, 0); }
  static Vec4 pack(Vec2 v) { return Vec4(v.x, v.y, 0, 0); }
  static Vec4 pack(Vec3 v) { return Vec4(v.x, v.y, v.z, 0); }
  static Vec4 pack(Vec4 v) { return v; }
  static Vec4 pack(Rgba v) { return Vec4(v.r, v.g, v.b, v.a); }
  template <class T>
  static T unpack(Vec4 v) {
    if constexpr (std::is_same_v<T, float>)
      return v.x;
    else if constexpr (std::is_same_v<T, Rgba>)
      return {v.x, v.y, v.z, v.w};
    else
      return T(v);
  }

  Handle m_handle;
};
