// Animations that move their target from one local position to another.
#pragma once

#include "core/animations/WayAnimation.h"

class WQSlideAnima : public WayAnimation {
 public:
  static const Class description;
  WQSlideAnima() : WQSlideAnima(AnimaType::POSITION, Pace::Steps) {}

  Vec3 startPos{0}, endPos{0};

  void init(Vec3 startPos, Vec3 endPos, float startSpeed, float accelerate);

 protected:
  WQSlideAnima(AnimaType type, Pace pace, float startSpeed = 0, float accelerate = 0)
      : WayAnimation(type, pace, startSpeed, accelerate) {}
  float length() const override { return distance(startPos, endPos); }
  void show() override { target->setLocalPosition(between(startPos, endPos, passed())); }
};

// It does not move with another curve than LINE.
class WQSlideAnima2 : public WQSlideAnima {
 public:
  static const Class description;
  WQSlideAnima2() : WQSlideAnima(AnimaType::POSITION, Pace::Seconds) {}

  bool horizon = false;  // keeps its height

 protected:
  float length() const override { return distance(atHeight(startPos), atHeight(endPos)); }
  void show() override { target->setLocalPosition(atHeight(between(startPos, endPos, passed()))); }
  void move(float deltaTime) override;
  void onUpdate(float deltaTime) override;
  float share() const { return passed() * passed(); }  // of what changes together with the position

 private:
  Vec3 atHeight(Vec3 place) const;
};

// Grows or shrinks on its way.
class WQSlideScaleAnima : public WQSlideAnima2 {
 public:
  static const Class description;

  Vec3 startScale{1}, endScale{1};
  // The part of the way at which it has the end scale. From there it goes back to the start scale.
  float revertProgress = 0;

 protected:
  void show() override;
};

// Turns on its way, too.
class WQSlideScaleRotAnima final : public WQSlideScaleAnima {
 public:
  static const Class description;

  float rotaTotal = 0;
  Vec3 rotaDiect{0, 1, 0};

 private:
  void show() override;
};

// Bounces back from its end. Its speed grows with the curve LINE only. The outro begins without any.
class WQSlideBoundAnima final : public WQSlideAnima {
 public:
  static const Class description;
  WQSlideBoundAnima() : WQSlideAnima(AnimaType::SLIDEBOUNCE, Pace::Seconds, 0.2f, 0.1f) {}

  bool boundIntro = false, boundOutro = false;
  float boundFactory = -0.2f;  // what is left of the speed

 private:
  float outroSpeed() const override { return 0; }
  void move(float deltaTime) override { advance(deltaTime, mCurve == CURVE::LINE ? accelerate : 0); }
  bool hasArrived() const override { return m_covered >= m_length; }
  void arrive() override;
};
