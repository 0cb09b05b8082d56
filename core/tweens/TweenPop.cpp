#include "core/tweens/TweenPop.h"

#include "engine/scene/Object.h"

namespace {
constexpr Vec3 kFrom{0.8f, 0.8f, 1};
}

const Class TweenPop::description =
    Class::of<TweenPop>("TweenPop")
        .FIELDS(TweenPop, delay, duration, easeType, cycleTime, oneTime, m_vec3Scale)
        .field("auto", &TweenPop::isAuto)
        .operation("init", static_cast<void (TweenPop::*)()>(&TweenPop::init));

// Also called by init(), because a panel may start the tween before it is shown for the first time.
void TweenPop::findRest() {
  if (m_vec3Scale == Vec3(0)) m_vec3Scale = object().localScale();
}

void TweenPop::onEnabled() {
  if (isAuto) init();
}

void TweenPop::onDisabled() {
  m_play.stop();
}

void TweenPop::init(float delay) {
  this->delay = delay;
  init();
}

void TweenPop::init() {
  m_motion.stop();
  findRest();
  object().setLocalScale(m_vec3Scale);
  if (isRunning()) m_play.start(*this, &TweenPop::play);
}

Routine TweenPop::play() {
  do {
    if (delay > 0) co_await seconds(delay);  // waiting 0 seconds would show the full size for one frame
    m_motion.stop();
    m_motion = Motion::scale(object(), m_vec3Scale, duration).from(kFrom).ease(easeType);
    if (!oneTime) co_await seconds(cycleTime);
  } while (!oneTime);
}
