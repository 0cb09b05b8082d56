/*
 * Drives the scale of a target along a way whose progress comes from `WayAnimation`. The simple
 * classes cover one way from start to end scale, while `WQScaleBoundAnima` chains several ways,
 * choosing the next at each arrival.
 */
#include "core/animations/ScaleAnimations.h"

const Class ScalingAnimation::description =
    Class::of<ScalingAnimation, WayAnimation>("ScalingAnimation")
        .FIELDS(ScalingAnimation, startScale, endScale);

const Class WQStarAnima::description = Class::of<WQStarAnima, ScalingAnimation>("WQStarAnima");

const Class WQScaleAnima::description =
    Class::of<WQScaleAnima, ScalingAnimation>("WQScaleAnima").field("limitRate", &WQScaleAnima::limitRate);

const Class WQScaleBoundAnima::description =
    Class::of<WQScaleBoundAnima, WQScaleAnima>("WQScaleBoundAnima")
        .FIELDS(WQScaleBoundAnima, BounceFactor, boundInIntro, boundInOutro, boundLimitRate, changeRate);

const Class WQPopUpAnimation::description =
    Class::of<WQPopUpAnimation, ScalingAnimation>("WQPopUpAnimation")
        .FIELDS(WQPopUpAnimation, startPos, endPos, mTarget, useTarget)
        .field("speed", &WQPopUpAnimation::startSpeed)
        .field("accelerata", &WQPopUpAnimation::accelerate)
        .field("outroSpeedAtEnd", &WQPopUpAnimation::outroSpeedAtEnd);

WQStarAnima::WQStarAnima() : ScalingAnimation(AnimaType::SCALE, Pace::Seconds, 0, 0) {
  startScale = endScale = Vec3(1);
}

void WQStarAnima::onAnimaStart() {
  if (isIntro()) return WayAnimation::onAnimaStart();
  // An outro of no length has nothing to cover, so the scale stays.
  m_length = 0;
}

void WQScaleAnima::init(Vec3 startScale, Vec3 endScale, float startSpeed, float accelerate) {
  this->startScale = startScale;
  this->endScale = endScale;
  this->startSpeed = startSpeed;
  this->accelerate = accelerate;
  // With a `limitRate` of 1000 the nearness is about 0.032, so it arrives after 96.8% of the way.
  comeNear();
}

// --- with swings

void WQScaleBoundAnima::onAnimaStart() {
  m_power = 1;
  m_isBounding = !isIntro() && boundInOutro;
  m_from = isIntro() ? startScale : endScale;
  // An outro with swings first grows beyond the end scale, by a fifth at the default factor, and
  // shrinks to the start only after them.
  m_to = m_isBounding ? endScale * (1 + BounceFactor) : isIntro() ? endScale : startScale;
  m_lastSwing = ::length(m_to * (1 - BounceFactor)) / std::sqrt(boundLimitRate);
  // `length` measures from `m_from` to `m_to`, so both are set before the base class starts.
  comeNear();
  WayAnimation::onAnimaStart();
}

void WQScaleBoundAnima::show() {
  // At rest, `m_from` and `m_to` still belong to the last swing, so the plain start and end scales
  // count.
  if (!isPlaying()) return scale();
  target->setLocalScale(along(m_from, m_to, passed()));
}

void WQScaleBoundAnima::arrive() {
  if (!m_isBounding) {
    if (!isIntro() || !boundInIntro) return stop();
    m_isBounding = true;
    return swing();
  }
  // With the defaults and an end scale of 1, the first swing of a new intro goes to 1.1. That is
  // 0.173 away, less than the limit of 0.196, so the intro stops there.
  if (distance(m_to, endScale) > m_lastSwing) return swing();
  if (isIntro()) return stop();
  m_isBounding = false;
  goOn(startScale, m_speed);
}

void WQScaleBoundAnima::swing() {
  // The power grows before each lower swing. With the defaults the sizes are 0.1 up, 0.05 down,
  // 0.05 up and 0.033 down.
  if (!m_isUpper) ++m_power;
  float size = BounceFactor / float(m_power * changeRate);
  goOn(endScale * (m_isUpper ? 1 + size : 1 - size), startSpeed);
  m_isUpper = !m_isUpper;
}

void WQScaleBoundAnima::goOn(Vec3 to, float speed) {
  m_from = std::exchange(m_to, to);
  setOut(speed);
}

// --- with a move

WQPopUpAnimation::WQPopUpAnimation() : ScalingAnimation(AnimaType::SCALE, Pace::Seconds, 2, 10) {
  endScale = Vec3(1);
}

void WQPopUpAnimation::onAnimaStart() {
  m_from = startPos;
  if (useTarget && mTarget) {
    Object* parent = target->parent();
    // `show` sets a local position, so the place of `mTarget` is converted to the parent's space.
    // It is read once at the start, and later moves of `mTarget` are not followed.
    m_from = parent ? parent->toLocal(mTarget->position()) : mTarget->position();
  }
  ScalingAnimation::onAnimaStart();
}

void WQPopUpAnimation::show() {
  scale();
  target->setLocalPosition(between(m_from, endPos, passed()));
}
