/*
 * Moves and fades its widget by one share of the way, which progress works out from the time since
 * the wait ended. start enables the component and shows the first place, frames carry it on, and
 * arrival disables it again. The mode decides what the share is made of.
 */
#include "core/animations/WQTextSlideIn.h"

#include "engine/base/Clock.h"
#include "engine/ui/Graphic.h"

const Class WQTextSlideIn::description =
    Class::of<WQTextSlideIn>("WQTextSlideIn")
        .FIELDS(WQTextSlideIn, startAlpha, endAlpha, startPos, endPos, resetOnEnable, startOnEnable,
                timeToStart, timeCount, startSpeed, maxSpeed, mSlideMode)
        .OPERATIONS(WQTextSlideIn, startIntro, startOutro, reset);

const Names& names(WQTextSlideIn::SLIDEMODE) {
  using SLIDEMODE = WQTextSlideIn::SLIDEMODE;
  static const Names table{
      {"TIME", SLIDEMODE::TIME}, {"DISTANCE", SLIDEMODE::DISTANCE}, {"ACCELERATE", SLIDEMODE::ACCELERATE}};
  return table;
}

void WQTextSlideIn::onCreated() {
  startTime = timeToStart;
  distance = ::distance(startPos, endPos);
  if (mSlideMode == SLIDEMODE::TIME) slideAcceleration = (maxSpeed - startSpeed) / timeCount;
  // For a distance of 200 in 0.5 seconds from speed 0 this is 1600, and progress then gives 1600 *
  // 0.25 / 2 / 200 = 1 at that time. It is worked out once, so later changes of the positions or
  // times do not alter it.
  if (mSlideMode == SLIDEMODE::DISTANCE)
    slideAcceleration = (distance - startSpeed * timeCount) * 2 / (timeCount * timeCount);
}

void WQTextSlideIn::onEnabled() {
  if (resetOnEnable) reset();
  // start has enabled the component itself and sets the phase next; going on would start the intro
  // a second time.
  if (m_isStarting) return;
  startOnEnable ? startIntro() : setEnabled(false);
}

void WQTextSlideIn::reset() {
  startTime = timeToStart;
  deltaTime = 0;
  mStatus = STATUS::Hide;
}

void WQTextSlideIn::start(STATUS phase, float firstSpeed) {
  m_isStarting = true;
  // Enabling may run reset, which sets the status to Hide, so phase and speed are set after it.
  // show comes last because it reads the status.
  setEnabled(true);
  m_isStarting = false;
  mStatus = phase;
  deltaTime = 0;
  speed = firstSpeed;
  show(0);
}

void WQTextSlideIn::onFrame() {
  if (mStatus != STATUS::Intro && mStatus != STATUS::Outro) return;
  if (startTime > 0) {
    startTime -= Clock::delta();
    return;
  }
  deltaTime += Clock::delta();
  float share = progress();
  // The outro of TIME has a negative speed when maxSpeed is positive, so its share falls below 0.
  // Arrival goes by the size, while show clamps such shares to 0.
  if (std::abs(share) < 1) return show(share);
  show(1);
  // Changes after show(1), which needs Outro to place the widget at startPos.
  mStatus = mStatus == STATUS::Intro ? STATUS::Show : STATUS::Hide;
  setEnabled(false);
}

float WQTextSlideIn::progress() {
  if (mSlideMode == SLIDEMODE::TIME) {
    speed *= 1 + slideAcceleration;
    return speed * deltaTime / timeCount;
  }
  return (startSpeed + slideAcceleration * deltaTime / 2) * deltaTime / distance;
}

void WQTextSlideIn::show(float share) {
  if (mStatus == STATUS::Outro) share = 1 - clamp01(share);
  object().setLocalPosition(blend(startPos, endPos, share));
  // Without a Graphic only the position changes.
  if (Ref<Graphic> widget = object().get<Graphic>()) widget->setAlpha(blend(startAlpha, endAlpha, share));
}
