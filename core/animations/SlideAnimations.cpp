/*
 * Registers the slide animations and fills in what they add to a way from startPos to endPos. The
 * base moves, then arrives or shows; the scale and rotation classes extend show by calling the one
 * below first, so position, scale and angle come from the same passed(). The bouncing class
 * replaces arrive instead, and ends through stop when a bounce is no longer due.
 */
#include "core/animations/SlideAnimations.h"

#include "engine/base/Console.h"

const Class WQSlideAnima::description =
    Class::of<WQSlideAnima, WayAnimation>("WQSlideAnima").FIELDS(WQSlideAnima, startPos, endPos);

const Class WQSlideAnima2::description =
    Class::of<WQSlideAnima2, WQSlideAnima>("WQSlideAnima2").field("horizon", &WQSlideAnima2::horizon);

const Class WQSlideScaleAnima::description =
    Class::of<WQSlideScaleAnima, WQSlideAnima2>("WQSlideScaleAnima")
        .FIELDS(WQSlideScaleAnima, startScale, endScale, revertProgress);

const Class WQSlideScaleRotAnima::description =
    Class::of<WQSlideScaleRotAnima, WQSlideScaleAnima>("WQSlideScaleRotAnima")
        .FIELDS(WQSlideScaleRotAnima, rotaTotal, rotaDiect);

const Class WQSlideBoundAnima::description =
    Class::of<WQSlideBoundAnima, WQSlideAnima>("WQSlideBoundAnima")
        .FIELDS(WQSlideBoundAnima, boundIntro, boundOutro, boundFactory);

namespace {
constexpr float kLeastBounce = 2;  // the square of the speed
}

// Call it before a start: the length and first speed are taken when a way begins, so new positions
// set midway would be shown with the old length still setting the pace.
void WQSlideAnima::init(Vec3 startPos, Vec3 endPos, float startSpeed, float accelerate) {
  this->startPos = startPos;
  this->endPos = endPos;
  this->startSpeed = startSpeed;
  this->accelerate = accelerate;
}

// The height comes from the animation's own object, even with another target. As length uses this
// too, a way from (0,0,0) to (3,4,0) is 3 long with horizon, not 5.
Vec3 WQSlideAnima2::atHeight(Vec3 place) const {
  return horizon ? Vec3(place.x, object().localPosition().y, place.z) : place;
}

void WQSlideAnima2::move(float deltaTime) {
  if (mCurve == CURVE::LINE) WQSlideAnima::move(deltaTime);
}

void WQSlideAnima2::onUpdate(float deltaTime) {
  try {
    WQSlideAnima::onUpdate(deltaTime);
  } catch (const std::exception& error) {
    // The exception goes no further than this step. The target may be gone by now, hence the test
    // before its path is read.
    Console::warning("{}__onUpdate Error : {}", target ? target->path() : "", error.what());
  }
}

void WQSlideScaleAnima::show() {
  WQSlideAnima2::show();
  float scaled = share();
  // With revertProgress 0.5, shares of 0.25 and 0.75 both give 0.5, half way to endScale, and a
  // share of 1 gives 0, the start scale again.
  if (revertProgress > 0) scaled = (scaled < revertProgress ? scaled : 1 - scaled) / revertProgress;
  target->setLocalScale(between(startScale, endScale, clamp01(scaled)));
}

void WQSlideScaleRotAnima::show() {
  WQSlideScaleAnima::show();
  // stop changes the status before the last show, so the target ends at angle 0, not at rotaTotal.
  target->setLocalEuler(rotaDiect * (isPlaying() ? rotaTotal * share() : 0));
}

// Where a step has only just brought it back, it has not moved since the last bounce.
void WQSlideBoundAnima::arrive() {
  bool bounces = isIntro() ? boundIntro : boundOutro, hasMoved = passed() < 1;
  if (!bounces || !hasMoved || m_speed * m_speed <= kLeastBounce) return stop();
  // Drops the overshoot, so the way back starts exactly at the end. A speed of 10 becomes -2 with
  // the factor -0.2, and showAt(1) leaves the mark that the next arrive tests.
  m_covered = m_length;
  m_speed *= boundFactory;
  showAt(1);
}
