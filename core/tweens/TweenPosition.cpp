#include "core/tweens/TweenPosition.h"

const Class TweenPosition::description =
    Class::of<TweenPosition>("TweenPosition")
        .FIELDS(TweenPosition, delayTime, m_vec3From, duration, m_eventStart, m_eventComplete, m_vec3)
        .operation("init", &TweenPosition::init);

// Also called by init(), because a panel may start the tween before it is shown for the first time.
void TweenPosition::findRest() {
  if (!std::exchange(m_hasRest, true) && m_vec3 == Vec3(0)) m_vec3 = object().localPosition();
}

void TweenPosition::init() {
  m_motion.stop();
  findRest();
  m_motion =
      Motion::move(object(), m_vec3, duration)
          .from(m_vec3From)
          .delay(delayTime)
          .ease(Ease::OutElastic)
          .onStart(*this, [this] { m_eventStart.emit(); })
          .onDone(*this, [this] { m_eventComplete.emit(); });
}
