// Animations that fade their target.
#pragma once

#include "core/animations/WayAnimation.h"

class WQAlphaAnima : public WayAnimation {
 public:
  static const Class description;
  WQAlphaAnima() : WayAnimation(AnimaType::ALPHA, Pace::Seconds, 0, 0) {}

  float startAlpha = 0, endAlpha = 0;
  bool revert = false;  // goes there and back until it is stopped

  void reset() override;

 protected:
  void arrive() override;

 private:
  float length() const override { return std::abs(endAlpha - startAlpha); }
  void show() override;
  void setAlpha(float alpha);
};

// Fades out and in several times. It may begin with either.
class WQFlickerAnima final : public WQAlphaAnima {
 public:
  static const Class description;

  int times = 3;
  bool startAtIntro = false;  // fades in and out, and rests hidden

 private:
  void arrive() override;
  void onAnimationEnd() override;

  int curTimes = 0;
};
