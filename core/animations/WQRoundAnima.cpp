/*
 * Combines two motions: the base covers the angle, while onUpdate changes the radius, and show
 * joins both into a position. Either can end the animation, by the angle in arrive or by the
 * radius in onUpdate.
 */
#include "core/animations/WQRoundAnima.h"

const Class WQRoundAnima::description =
    Class::of<WQRoundAnima, WayAnimation>("WQRoundAnima")
        .FIELDS(WQRoundAnima, origon, radio, useTag, tag1, tag2)
        .field("rotateSpeed", &WQRoundAnima::startSpeed)
        .FIELDS(WQRoundAnima, startAngle, angleCount, isClockwise, minRadio, maxRadio, radioAccelerate,
                stopBaseOnRadio, xRate, yRate);

void WQRoundAnima::onCreated() {
  WayAnimation::onCreated();
  if (useTag && (tag1 || tag2)) {
    // A single marker stands in for both, which makes it the centre and the radius 0. The markers
    // are read here once and not followed later.
    Vec2 one((tag1 ? tag1 : tag2)->localPosition()), other((tag2 ? tag2 : tag1)->localPosition());
    origon = (one + other) * 0.5f;
    radio = ::distance(Vec3(one, 0), Vec3(other, 0)) / 2;
  }
  mCurRadio = radio;
}

void WQRoundAnima::onAnimaStart() {
  // The outro keeps the radius the intro came to. Limits apply before the base shows the first
  // place: a radio of 1 with minRadio 100 begins at 100.
  if (isIntro()) mCurRadio = radio;
  mCurRadio = limited(mCurRadio, minRadio, maxRadio);
  WayAnimation::onAnimaStart();
}

void WQRoundAnima::onUpdate(float deltaTime) {
  float wanted = mCurRadio + (isIntro() ? radioAccelerate : -radioAccelerate) * deltaTime;
  mCurRadio = limited(wanted, minRadio, maxRadio);
  WayAnimation::onUpdate(deltaTime);
  // They differ only when a limit has cut the radius, as when 299 grows to 301 and is held at 300.
  if (stopBaseOnRadio && mCurRadio != wanted) stop();
}

void WQRoundAnima::arrive() {
  // stop does not place the target here, since onAnimationEnd is empty, so the end has to be shown
  // first.
  showAt(1);
  stop();
}

void WQRoundAnima::show() {
  float turned = between(0.f, angleCount, passed());
  float angle = (startAngle + (isClockwise ? -turned : turned)) * kPi / 180;
  Vec2 place = origon + mCurRadio * Vec2(std::cos(angle) * xRate, std::sin(angle) * yRate);
  target->setLocalPosition(Vec3(place, target->localPosition().z));
}
