/*
 * Runs the shake as a routine that each enabling starts anew. The base class keeps the timing, and
 * the three subclasses supply the object's rest value and the motion. onCreated() takes a rest
 * value that was not set from the layout, rest() puts it back, and play() gives each motion from
 * shake() its delay.
 */
#include "core/tweens/TweenShake.h"

const Class TweenShake::description =
    Class::of<TweenShake>("TweenShake")
        .FIELDS(TweenShake, delay, duration, strength, vibrato, randomess, cycleTime, oneTime);

const Class TweenShakePosition::description =
    Class::of<TweenShakePosition, TweenShake>("TweenShakePosition")
        .field("strenth", &TweenShakePosition::strength)
        .field("position", &TweenShakePosition::position);

const Class TweenShakeRotation::description =
    Class::of<TweenShakeRotation, TweenShake>("TweenShakeRotation")
        .field("rotation", &TweenShakeRotation::rotation);

const Class TweenShakeScale::description =
    Class::of<TweenShakeScale, TweenShake>("TweenShakeScale").FIELDS(TweenShakeScale, m_vec3Scale, m_event);

void TweenShake::onEnabled() {
  m_motion.stop();
  // The motion stopped above may have left the object in mid-swing, so it goes back to its place
  // before a new shake begins.
  rest();
  m_play.start(*this, &TweenShake::play);
}

Routine TweenShake::play() {
  do {
    // A shake that stops early would leave its object beside its place.
    if (m_motion.isRunning()) co_await m_motion;
    m_motion = shake().delay(delay);
    // With a delay of 0.3, a duration of 1.5 and a cycle of 4 seconds, the object rests for 2.2
    // seconds. If the cycle is shorter than the shake, the wait above holds the next one back.
    if (!oneTime) co_await seconds(cycleTime);
  } while (!oneTime && isRunning());
}

void TweenShakePosition::onCreated() {
  if (position == Vec3(0)) position = object().localPosition();
}
void TweenShakePosition::rest() {
  object().setLocalPosition(position);
}
Motion TweenShakePosition::shake() {
  return Motion::shakePosition(object(), duration, strength, vibrato, randomess);
}

void TweenShakeRotation::onCreated() {
  if (rotation == Quat::none()) rotation = object().localRotation();
}
void TweenShakeRotation::rest() {
  object().setLocalRotation(rotation);
}
Motion TweenShakeRotation::shake() {
  return Motion::shakeRotation(object(), duration, strength, vibrato, randomess);
}

void TweenShakeScale::onCreated() {
  if (m_vec3Scale == Vec3(0)) m_vec3Scale = object().localScale();
}
void TweenShakeScale::rest() {
  object().setLocalScale(m_vec3Scale);
}
Motion TweenShakeScale::shake() {
  rest();
  return Motion::shakeScale(object(), duration, strength, vibrato, randomess).onDone(*this, [this] {
    m_event.emit();
  });
}
