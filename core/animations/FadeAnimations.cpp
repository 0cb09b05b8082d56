/*
 * Fades a target by mapping the way that `WayAnimation` has covered to an alpha, and decides at
 * each arrival whether to stop or turn round.
 */
#include "core/animations/FadeAnimations.h"

#include "engine/ui/Graphic.h"

const Class WQAlphaAnima::description =
    Class::of<WQAlphaAnima, WayAnimation>("WQAlphaAnima").FIELDS(WQAlphaAnima, startAlpha, endAlpha, revert);

const Class WQFlickerAnima::description =
    Class::of<WQFlickerAnima, WQAlphaAnima>("WQFlickerAnima").FIELDS(WQFlickerAnima, times, startAtIntro);

void WQAlphaAnima::setAlpha(float alpha) {
  if (Ref<Graphic> widget = target->get<Graphic>()) widget->setAlpha(alpha);
}

// To fade from 1 to 0, layouts give a negative speed.
void WQAlphaAnima::show() {
  setAlpha(between(startAlpha, endAlpha, std::abs(passed())));
}

void WQAlphaAnima::reset() {
  WayAnimation::reset();
  // `setAlpha` goes through the target, so it has to be taken first.
  takeTarget();
  setAlpha(startAlpha);
}

void WQAlphaAnima::arrive() {
  if (!revert) return stop();
  isIntro() ? startOutro() : startIntro();
}

void WQFlickerAnima::arrive() {
  // The second leg of a pair completes a flicker. With `times` at 3 that makes six legs.
  bool isHalf = isIntro() == startAtIntro;
  if (!isHalf && ++curTimes >= times) return stop();
  isIntro() ? startOutro() : startIntro();
}

void WQFlickerAnima::onAnimationEnd() {
  curTimes = 0;
  WQAlphaAnima::onAnimationEnd();
}
