// Animations that turn their target. Angles are degrees.
#pragma once

#include "core/animations/WayAnimation.h"
#include "engine/base/Callback.h"

class WQRotateAnima : public WayAnimation {
 public:
  static const Class description;
  WQRotateAnima() : WayAnimation(AnimaType::SCALE, Pace::Seconds, 0, 0) {}

  float rotateAngle = 0;
  Vec3 direct{0, 0, 1};  // times the angle, these are the target's angles

 protected:
  float length() const override { return rotateAngle; }
  void show() override { target->setLocalEuler(direct * between(0.f, rotateAngle, passed())); }
};

// Turns a card, and holds it edge-on for a step, so that a listener can show its other face.
class CardAnima final : public WQRotateAnima {
 public:
  static const Class description;

  void SetHalfEvent(Callback<int> evt) { mHalfEvent = std::move(evt); }  // 1 half way, 2 at the end

 private:
  void onAnimaStart() override;
  void onUpdate(float deltaTime) override;
  void arrive() override;

  bool m_wasHalf = false;
  Callback<int> mHalfEvent;
};

// Swings from where it is to its end angle, then back to its start angle, once or without an end.
class WQRotateRevertAnima final : public WQAnimation {
 public:
  static const Class description;
  WQRotateRevertAnima() : WQAnimation(AnimaType::SCALE) {}

  float startAngle = -20, endAngle = 20;
  bool loop = false;
  Vec3 direct{0, 0, 1};
  float startSpeed = 50, accelerate = 100;

  void startOutro() override {}  // the way back is a part of each swing

 private:
  void onAnimaStart() override { mCurSpeed = startSpeed; }
  void onUpdate(float deltaTime) override;
  void turnBack();

  float mCurSpeed = 0, mCurAngle = 0;
};

// Shakes to and fro until its outro stops it. It may rest after some turns.
class WQShakeAnima final : public WQAnimation {
 public:
  static const Class description;
  WQShakeAnima() : WQAnimation(AnimaType::POSITION) {}

  float startSpeed = 10, minAngle = -20, maxAngle = 20;
  Vec3 direction{0, 1, 0};
  float angleAfterOutro = 0;
  int timeBeteenTimes = 0;  // turns from one rest to the next, without the last of them
  float timeBetween = 0;    // seconds of a rest

  void startOutro() override;

 private:
  void onAnimaStart() override;
  void onUpdate(float deltaTime) override;
  void show(float angle) { target->setLocalRotation(Quat::fromAxis(direction, angle)); }
  void countTurn();

  float mCurSpeed = 0, mCurAngle = 0;
  float mTimeBetween = 0;     // left of this rest
  int mTimeBetweenTimes = 0;  // turns left until the next
};
