// The base of animations that lead their target from a start to an end, faster and faster, and in the outro back. A derived
// class says how long the way is, and shows the target on it.
#pragma once

#include "core/animations/WQAnimation.h"

class WayAnimation : public WQAnimation {
 public:
  static const Class description;

  float startSpeed, accelerate;

 protected:
  // Speeds are what is covered in a second, and grow by `accelerate` in a second. Or else they are what is covered in a fixed
  // step, and grow by that part of themselves in a step.
  enum class Pace { Seconds, Steps };
  WayAnimation(AnimaType type, Pace pace, float startSpeed, float accelerate)
      : WQAnimation(type), startSpeed(startSpeed), accelerate(accelerate), m_pace(pace) {}

  virtual float length() const = 0;  // of the way
  virtual void show() = 0;           // puts the target where `passed` says
  virtual float outroSpeed() const { return startSpeed; }
  virtual void move(float deltaTime) { advance(deltaTime, accelerate); }
  virtual bool hasArrived() const { return std::abs(m_covered) >= m_length; }
  virtual void arrive() { stop(); }

  void onAnimaStart() override { setOut(isIntro() ? startSpeed : outroSpeed()); }
  void onUpdate(float deltaTime) override;
  void onAnimationEnd() override { showAt(1); }

  void setOut(float speed);  // begins a way
  void advance(float deltaTime, float acceleration);
  void showAt(float passed);

  float passed() const { return m_passed; }  // the part of the way that lies behind the target
  // What lies between these two there. The outro goes from `end` to `start`.
  template <class T>
  T between(T start, T end, float passed) const {
    return isIntro() ? along(start, end, passed) : along(end, start, passed);
  }
  // With a negative speed it comes to the other side of `from` before it arrives.
  template <class T>
  static T along(T from, T to, float passed) {
    return from * (1 - passed) + to * passed;
  }

  float m_speed = 0, m_covered = 0, m_length = 0;

 private:
  Pace m_pace;
  float m_passed = 0;
};
