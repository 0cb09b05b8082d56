// Animations that change the scale of their target.
#pragma once

#include "core/animations/WayAnimation.h"

class ScalingAnimation : public WayAnimation {
 public:
  static const Class description;

  Vec3 startScale{0}, endScale{0};

 protected:
  using WayAnimation::WayAnimation;
  float length() const override { return distance(startScale, endScale); }
  void scale() { target->setLocalScale(between(startScale, endScale, passed())); }
};

// Grows to its size. It has no way back: its outro leaves it as it is.
class WQStarAnima final : public ScalingAnimation {
 public:
  static const Class description;
  WQStarAnima();

 private:
  void onAnimaStart() override;
  void show() override { target->setLocalScale(along(startScale, endScale, passed())); }
};

class WQScaleAnima : public ScalingAnimation {
 public:
  static const Class description;
  explicit WQScaleAnima(AnimaType type = AnimaType::POSITION, float startSpeed = 0, float accelerate = 0)
      : ScalingAnimation(type, Pace::Steps, startSpeed, accelerate) {}

  float limitRate = 1000;  // the larger, the nearer it has to come to its end; `init` puts this into effect

  void init(Vec3 startScale, Vec3 endScale, float startSpeed, float accelerate);

 protected:
  bool hasArrived() const override { return std::abs(m_covered) >= m_length * (1 - m_nearness); }
  void show() override { scale(); }
  void comeNear() { m_nearness = 1 / std::sqrt(limitRate); }

 private:
  float m_nearness = 0;  // this part of the way is left out
};

// Swings around its end scale, less and less, before it rests there.
class WQScaleBoundAnima final : public WQScaleAnima {
 public:
  static const Class description;
  WQScaleBoundAnima() : WQScaleAnima(AnimaType::SCALEBOUND, 0.2f, 0.1f) {}

  float BounceFactor = 0.2f;
  bool boundInIntro = true, boundInOutro = true;
  float boundLimitRate = 50;  // the larger, the smaller is the last swing
  int changeRate = 2;         // the larger, the smaller are all swings

 private:
  void onAnimaStart() override;
  float length() const override { return distance(m_from, m_to); }
  void show() override;
  void arrive() override;
  void swing();
  void goOn(Vec3 to, float speed);

  Vec3 m_from{0}, m_to{0};
  float m_lastSwing = 0;  // as large as this
  int m_power = 1;
  bool m_isUpper = true;  // the next swing goes beyond the end scale, and the one after it stays below
  bool m_isBounding = false;
};

// Grows and moves to its place. It may come out of another object and go back into it.
class WQPopUpAnimation final : public ScalingAnimation {
 public:
  static const Class description;
  WQPopUpAnimation();

  Vec3 startPos{0, -350, 0}, endPos{0};
  Ref<Object> mTarget;  // with `useTarget`, it comes from here and not from `startPos`
  bool useTarget = false;
  bool outroSpeedAtEnd = true;  // the outro begins as fast as the intro ended

 private:
  void onAnimaStart() override;
  void show() override;
  float outroSpeed() const override { return outroSpeedAtEnd && m_speed != 0 ? m_speed : startSpeed; }

  Vec3 m_from{0};
};
