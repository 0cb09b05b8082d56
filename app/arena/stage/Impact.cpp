/*
 * Answers each blow with a held clock and a shake, both in proportion to its weight, and with a
 * mark from a pool that is sorted by template.
 */
#include "app/arena/stage/Impact.h"

#include "app/arena/figures/Blow.h"
#include "app/arena/stage/HitMark.h"
#include "engine/scene/Class.h"

const Class Impact::description = Class::of<Impact>("Impact").field("camera", &Impact::camera);

namespace {

constexpr float kLongestHold = 0.16f;  // seconds, for a blow of full weight
constexpr float kHeldScale = 0.04f;    // the clock still runs a little, which looks smoother
constexpr float kShakeTime = 0.35f;
constexpr Vec3 kWidestShake{0, 0.32f, 0.32f};
constexpr float kMarkTime = 1.2f;

}  // namespace

void Impact::show(const Blow& blow, Vec3 place, const Asset<Template>& mark) {
  m_hold.start(*this, &Impact::holdClock, blow.weight * kLongestHold);
  shake(blow.weight);

  Ref<Object> shown = m_marks.take(mark);
  if (!shown) shown = mark->copyInactive();
  // The place comes first, because the sparks of the mark play as soon as it is switched on.
  shown->setPosition(place);
  shown->setActive(true);
  shown->get<HitMark>()->show(blow);
  m_marks.giveBackAfter(mark, *shown, kMarkTime);
}

Routine Impact::holdClock(float length) {
  Clock::setScale(kHeldScale);
  // Real seconds, because the slowed clock would stretch a hold of 0.16 s to 4 s.
  co_await realSeconds(length);
  Clock::setScale(1);
}

void Impact::onDisabled() {
  // A hold that is still under way must not leave the clock slow.
  Clock::setScale(1);
}

void Impact::shake(float weight) {
  m_shaking.stop();
  // A shake that is stopped halfway may leave the camera aside, and the next one would start from
  // there.
  camera->setLocalPosition({});
  m_shaking = Motion::shakePosition(*camera, kShakeTime, kWidestShake * weight, 8, 40);
}
