// Carries its target along a circle or an ellipse that grows, and in the outro back on one that shrinks.
#pragma once

#include "core/animations/WayAnimation.h"

class WQRoundAnima final : public WayAnimation {
 public:
  static const Class description;
  WQRoundAnima() : WayAnimation(AnimaType::POSITION, Pace::Seconds, 100, 0) {}  // degrees

  Vec2 origon{0};       // the centre
  float radio = 1;      // where the intro begins
  bool useTag = false;  // takes both from two markers, which lie across from each other
  Ref<Object> tag1, tag2;
  float startAngle = 0, angleCount = 360;
  bool isClockwise = true;
  float minRadio = 100, maxRadio = 300, radioAccelerate = 100;  // per second
  bool stopBaseOnRadio = false;  // ends with the largest or the smallest circle
  float xRate = 1, yRate = 1;

  void onCreated() override;

 private:
  float length() const override { return angleCount; }
  void onAnimaStart() override;
  void onUpdate(float deltaTime) override;
  void show() override;
  void arrive() override;
  void onAnimationEnd() override {}  // it stays where it is

  float mCurRadio = 0;
};
