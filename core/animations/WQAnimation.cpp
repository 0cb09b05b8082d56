/*
 * Runs the life of an animation: start sets the status and enables the component, fixed steps
 * first wait for timeToShow and then call onUpdate, and stop puts the status to rest. A later step
 * waits for what is left of timerToEnd and completes, which tells the listeners and then starts
 * the outro, hides or disables. autoEnabled separates the component's own switching from that of
 * others, so that it does not start itself twice.
 */
#include "core/animations/WQAnimation.h"

#include "engine/base/Clock.h"

const Class WQAnimation::description =
    Class::of<WQAnimation>("WQAnimation")
        .FIELDS(WQAnimation, target, Tag, mCurve, timeToShow, timerToEnd, startOnEnable, startOnDisable,
                hideAfterIntro, hideAfterFinish, disableAfterIntro, disableAfterOutro,
                removeAnimaAfterFinished, callback, onTimeReach)
        .OPERATIONS(WQAnimation, startIntro, startOutro, stop, reset);

const Names& names(WQAnimation::CURVE) {
  using CURVE = WQAnimation::CURVE;
  static const Names table{
      {"LINE", CURVE::LINE}, {"LN", CURVE::LN}, {"CONIC", CURVE::CONIC}, {"COS", CURVE::COS}};
  return table;
}

void WQAnimation::takeTarget() {
  if (!target) target = object();
}

void WQAnimation::onCreated() {
  takeTarget();
  mStartTime = timeToShow;
}

void WQAnimation::onEnabled() {
  if (!startOnEnable || !autoEnabled) return;
  reset();
  startIntro();
}

// Nobody would see the outro of an object that is switched off, and it would still have to play when the object is shown
// again.
void WQAnimation::onDisabled() {
  if (startOnDisable && autoEnabled && object().isActive() && !isLeaving()) startOutro();
}

void WQAnimation::startIntro() {
  mEndTime = timerToEnd;
  stopAtEnd = timerToEnd > 0;
  takeTarget();
  // An earlier outro may have left the target switched off.
  target->setActive(true);
  start(AnimaStatus::INTRO);
}

void WQAnimation::startOutro() {
  start(AnimaStatus::OUTRO);
}

void WQAnimation::start(AnimaStatus status) {
  takeTarget();
  mStatus = status;
  // Has to come before setEnabled, or onEnabled would take this for a switch from outside and
  // start the intro again.
  autoEnabled = false;
  callback.emit(*this, status == AnimaStatus::INTRO, false);
  onAnimaStart();
  setEnabled(true);
}

void WQAnimation::stop() {
  if (isPlaying()) {
    // The status changes before onAnimationEnd, which therefore sees a resting animation. isIntro
    // still answers as before, since SHOW counts as intro. The callback is left to complete.
    mStatus = mStatus == AnimaStatus::INTRO ? AnimaStatus::SHOW : AnimaStatus::HIDE;
    onAnimationEnd();
  }
  if (removeAnimaAfterFinished) destroy();
}

void WQAnimation::reset() {
  mStartTime = timeToShow;
  mEndTime = timerToEnd;
  stopAtEnd = timerToEnd > 0;
}

void WQAnimation::onFixedStep() {
  if (isLeaving()) return;  // a frame may have several steps
  if (!hasWaited(mStartTime, timeToShow, true)) return;
  if (isPlaying()) return onUpdate(Clock::delta());
  // Asks again whether it plays, because a listener of onTimeReach may just have started it.
  if (hasWaited(mEndTime, timerToEnd, false) && !isPlaying()) complete();
}

// With 0.03 seconds and steps of 0.02, `left` goes to 0.01, then to 0, and the third step tells
// the listeners and sets -1. From then on it answers true silently. A time of 0 passes at once and
// tells nobody.
bool WQAnimation::hasWaited(float& left, float seconds, bool show) {
  if (left > 0) {
    left = std::max(0.f, left - Clock::delta());
    return false;
  }
  if (left == 0 && seconds > 0) {
    left = -1;
    onTimeReach.emit(*this, show);
  }
  return true;
}

// Runs in each fixed step in which the animation is enabled, at rest and done waiting, not just
// once.
void WQAnimation::complete() {
  bool isShown = mStatus == AnimaStatus::SHOW;
  callback.emit(*this, isShown, true);
  if (isPlaying()) return;  // a listener has started it again
  if (isShown && stopAtEnd) return startOutro();
  if (isShown ? hideAfterIntro : hideAfterFinish) object().setActive(false);
  if (disableAfterOutro || (isShown && disableAfterIntro)) setEnabled(false);
  // Comes after setEnabled(false), so that onDisabled does not answer the animation's own
  // switching off with an outro.
  autoEnabled = true;
}
