// Slides its widget from one place to another and fades it meanwhile.
//
//   <text><WQTextSlideIn startPos="-200 0 0" timeCount="0.5" mSlideMode="DISTANCE" startOnEnable="true"/></text>
#pragma once

#include "engine/base/Names.h"
#include "engine/scene/Class.h"

class WQTextSlideIn final : public Component {
 public:
  static const Class description;

  enum class STATUS { Intro, Outro, Hide, Show };
  // Its speed grows until it is `maxSpeed`, until it has come there after `timeCount`, or not at all. With TIME, the outro
  // waits and then jumps.
  enum class SLIDEMODE { TIME, DISTANCE, ACCELERATE };

  float startAlpha = 0, endAlpha = 1;
  Vec3 startPos{0}, endPos{0};
  bool resetOnEnable = true, startOnEnable = false;
  float timeToStart = 0, timeCount = 0;  // seconds before it moves, and while it does
  float startSpeed = 0, maxSpeed = 0;
  SLIDEMODE mSlideMode = SLIDEMODE::TIME;

  STATUS status() const { return mStatus; }

  void startIntro() { start(STATUS::Intro, startSpeed); }
  void startOutro() { start(STATUS::Outro, -maxSpeed); }
  void reset();

  void onCreated() override;
  void onEnabled() override;
  void onFrame() override;

 private:
  void start(STATUS phase, float firstSpeed);
  float progress();
  void show(float share);

  STATUS mStatus = STATUS::Hide;
  float startTime = 0, deltaTime = 0;  // left to wait, and since then
  float slideAcceleration = 0, distance = 0, speed = 0;
  bool m_isStarting = false;
};

const Names& names(WQTextSlideIn::SLIDEMODE);
