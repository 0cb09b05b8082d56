/*
 * Turns targets in three ways. The card follows the way of its base but breaks it in the middle to
 * call its listener. The swing and the shake keep their own angle and speed, which they carry on
 * in onUpdate and reverse at their limits. The swing uses INTRO and OUTRO as its two directions,
 * while the shake stays in INTRO until it is stopped.
 */
#include "core/animations/TurnAnimations.h"

#include <glm/geometric.hpp>

const Class WQRotateAnima::description =
    Class::of<WQRotateAnima, WayAnimation>("WQRotateAnima").FIELDS(WQRotateAnima, rotateAngle, direct);

const Class CardAnima::description = Class::of<CardAnima, WQRotateAnima>("CardAnima");

const Class WQRotateRevertAnima::description =
    Class::of<WQRotateRevertAnima, WQAnimation>("WQRotateRevertAnima")
        .FIELDS(WQRotateRevertAnima, startAngle, endAngle, loop, direct, startSpeed, accelerate);

const Class WQShakeAnima::description =
    Class::of<WQShakeAnima, WQAnimation>("WQShakeAnima")
        .FIELDS(WQShakeAnima, startSpeed, minAngle, maxAngle, direction, angleAfterOutro, timeBeteenTimes,
                timeBetween);

// --- CardAnima

void CardAnima::onAnimaStart() {
  m_wasHalf = false;
  WQRotateAnima::onAnimaStart();
}

// For 180 degrees, a step that reaches 95 is cut to 90 and shown there, and the base takes over
// from the next step. A length of zero counts as half way at once, so nothing is divided by it.
void CardAnima::onUpdate(float deltaTime) {
  if (m_wasHalf) return WQRotateAnima::onUpdate(deltaTime);
  move(deltaTime);
  float half = m_length / 2;
  if (std::abs(m_covered) < half) return showAt(m_covered / m_length);
  m_wasHalf = true;
  m_covered = std::copysign(half, m_covered);
  showAt(std::copysign(0.5f, m_covered));
  // Comes last, so a listener that starts the card anew does not have its fresh state overwritten
  // here.
  mHalfEvent(1);
}

void CardAnima::arrive() {
  // Stopping first lets the listener find the status at rest. A stop from elsewhere does not come
  // through here and sends no 2.
  stop();
  mHalfEvent(2);
}

// --- WQRotateRevertAnima

void WQRotateRevertAnima::onUpdate(float deltaTime) {
  mCurSpeed += accelerate * deltaTime;
  mCurAngle += (isIntro() ? mCurSpeed : -mCurSpeed) * deltaTime;
  bool isPast = isIntro() ? mCurAngle > endAngle : mCurAngle < startAngle;
  if (isPast) turnBack();
  target->setLocalEuler(direct * mCurAngle);
}

// Expects the old status until its end, as that tells which limit was passed. The status is then
// set directly, not by start, so a change of direction emits no callback and does not run
// onAnimaStart.
void WQRotateRevertAnima::turnBack() {
  mCurSpeed = startSpeed;
  mCurAngle = isIntro() ? endAngle : startAngle;
  if (!isIntro() && !loop) return stop();
  mStatus = isIntro() ? AnimaStatus::OUTRO : AnimaStatus::INTRO;
}

// --- WQShakeAnima

void WQShakeAnima::onAnimaStart() {
  mCurSpeed = startSpeed;
  // Brings the angle into -180 to 180: a target at 350 counts as -10 and stays within limits of
  // -20 and 20 instead of jumping to the upper one.
  mCurAngle = std::remainder(glm::dot(target->localEuler(), direction), 360.f);
}

void WQShakeAnima::onUpdate(float deltaTime) {
  if (mTimeBetween > 0) {
    mTimeBetween -= deltaTime;
    // A rest shows angle 0 but leaves mCurAngle at the limit where the turn happened, and the
    // shake goes on from there.
    return show(0);
  }
  mCurAngle += mCurSpeed * deltaTime;
  if (mCurAngle > maxAngle || mCurAngle < minAngle) {
    mCurAngle = limited(mCurAngle, minAngle, maxAngle);
    mCurSpeed = -mCurSpeed;
    countTurn();
  }
  show(mCurAngle);
}

void WQShakeAnima::countTurn() {
  // The count begins at 0, so the first turn already brings a rest. With timeBeteenTimes 2, the
  // next two turns pass and the third rests again.
  if (mTimeBetweenTimes-- > 0) return;
  mTimeBetween = timeBetween;
  mTimeBetweenTimes = timeBeteenTimes;
}

void WQShakeAnima::startOutro() {
  stop();
  // The shake may never have started, and show needs a target.
  takeTarget();
  show(angleAfterOutro);
}
