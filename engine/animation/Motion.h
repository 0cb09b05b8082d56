// Moves, turns, scales, shakes an object, or changes any other value, over a time.
//
//   Motion::move(object, {0, 10, 0}, 0.3f).ease(Ease::OutBack).onDone(*this, [this] { close(); });
//   Motion::value(*this, 0.f, 1.f, 0.5f, [this](float alpha) { setAlpha(alpha); });
//   co_await Motion::scale(panel, Vec3(1), 0.2f).delay(0.1f);
//   image->fadeTo(0, 0.3f);                                       and so on, for widgets
//
// It begins at once, runs on while its target's object is off, and ends with its target. The end value is
// fixed when it is made; the start is where the target stands when the motion begins, after its delay.
#pragma once

#include <functional>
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
  // Local, but for the two that say otherwise. Angles are degrees and taken as given: 360 is a full turn.
  static Motion move(Object& object, Vec3 to, float seconds);
  static Motion moveInWorld(Object& object, Vec3 to, float seconds);
  static Motion rotate(Object& object, Vec3 to, float seconds);
  static Motion rotateInWorld(Object& object, Vec3 to, float seconds);
  static Motion scale(Object& object, Vec3 to, float seconds);

  // In arcs of that height, at an even pace.
  static Motion jump(Object& object, Vec3 to, float height, int jumps, float seconds);

  // So many swings, at most `strength` far on each axis, dying away to the start value. Each turns back, and
  // may leave the line of the one before by up to `randomness` degrees.
  static Motion shakePosition(Object& object, float seconds, Vec3 strength, int vibrato = 10,
                              float randomness = 90);
  static Motion shakeRotation(Object& object, float seconds, Vec3 strength, int vibrato = 10,
                              float randomness = 90);
  static Motion shakeScale(Object& object, float seconds, Vec3 strength, int vibrato = 10,
                           float randomness = 90);

  // Any other value: float, Vec2, Vec3, Vec4 or Rgba. `target` is whom it belongs to.
  template <class T>
  static Motion value(const Entity& target, T from, Same<T> to, float seconds,
                      std::function<void(Same<T>)> set) {
    return Motion::to(
        target, [from] { return from; }, to, seconds, std::move(set));
  }
  // The same from wherever the value is when the motion begins.
  template <class T>
  static Motion to(const Entity& target, std::function<Same<T>()> get, T to, float seconds,
                   std::function<void(Same<T>)> set) {
    return start(
        target, [get = std::move(get)] { return pack(get()); }, pack(to), seconds,
        [set = std::move(set)](Vec4 value) { set(unpack<T>(value)); });
  }

  enum class Repeat { FromStart, ThereAndBack };

  // Settings, to be given in the call that makes it.
  Motion& ease(Ease ease);                                      // OutQuad without it
  Motion& delay(float seconds);                                 // behind one that it has already
  Motion& loops(int count, Repeat repeat = Repeat::FromStart);  // passes; -1 has no end
  Motion& tag(std::string text);
  template <class T>
  Motion& from(T value) {  // jumps there at once
    return startAt(pack(value));
  }
  Motion& onStart(const Entity& owner, std::function<void()> run);  // after the delay
  Motion& onDone(const Entity& owner, std::function<void()> run);   // not when it is stopped

  Motion() = default;  // one that has ended
  bool isRunning() const { return m_handle.target(); }
  void stop() const;  // where it is
  static void stopAll(const Entity& target);
  static void stopAll(std::string_view tag);
  float length() const;  // seconds, its delay and all passes included

  operator Wait() const;  // for co_await: until it has ended, whatever ended it

  static void stepAll();  // for the frame loop

 private:
  friend class MotionSequence;
  struct Running;

  explicit Motion(const Entity& running) : m_handle(&running) {}
  Running* running() const;
  static std::vector<std::unique_ptr<Running>>& all();
  static Motion start(const Entity& target, std::function<Vec4()> get, Vec4 to, float seconds,
                      std::function<void(Vec4)> set);
  static Motion call(const Entity& owner, std::function<void()> run);  // takes no time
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
