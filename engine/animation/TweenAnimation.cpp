/*
 * Runs one Motion on a property of the component's own object. The target is looked up once, along
 * with the value it has in the layout, and an empty "from" or "to" stands for that value. Values
 * are kept relative to the anchor's origin, which is taken off when reading and added when
 * writing.
 */
#include "engine/animation/TweenAnimation.h"

const Class TweenAnimation::description =
    Class::of<TweenAnimation>("TweenAnimation")
        .field("property", &TweenAnimation::property, &TweenAnimation::setProperty)
        .FIELDS(TweenAnimation, from, to, delay, duration, loops, thereAndBack, ease, autoplay, whenShown,
                played, done)
        .OPERATIONS(TweenAnimation, rewind, restart, pause);

// An unknown name throws before anything is changed. Clearing the target makes findTarget() look
// again.
void TweenAnimation::setProperty(std::string name) {
  m_property = PartProperty(name);
  m_propertyName = std::move(name);
  m_target = {};
}

void TweenAnimation::onCreated() {
  // Also without autoplay, so that the layout's value is known before a motion changes it.
  findTarget();
  if (autoplay) restart();
}

void TweenAnimation::onEnabled() {
  if (whenShown) restart();
}

void TweenAnimation::findTarget() {
  if (m_target) return;
  m_target = BoundProperty(m_property, object());
  m_anchored = m_propertyName == "position" ? object().get<Anchored>() : nullptr;
  // A widget at 110 with its origin at 100 rests at 10; if the origin moves to 200, write() puts
  // it at 210.
  m_rest = m_target.read() - origin();
}

Vec4 TweenAnimation::origin() const {
  return m_anchored ? Vec4(m_anchored->origin(), 0, 0) : Vec4(0);
}

void TweenAnimation::write(Vec4 value) const {
  m_target.write(value + origin());
}

Vec4 TweenAnimation::valueOf(const std::string& text) const {
  return text.empty() ? m_rest : m_property.parse(text);
}

void TweenAnimation::rewind() {
  pause();
  findTarget();
  write(valueOf(from));
}

void TweenAnimation::restart() {
  // Stops the earlier motion and shows the start value at once, so it is already there during the
  // delay.
  rewind();
  auto set = [this](Vec4 value) { write(value); };
  m_motion =
      Motion::value<Vec4>(*this, valueOf(from), valueOf(to), duration, set)
          .delay(delay)
          .ease(ease)
          .loops(loops, thereAndBack ? Motion::Repeat::ThereAndBack : Motion::Repeat::FromStart)
          .onStart(*this, [this] { played.emit(); })
          .onDone(*this, [this] { done.emit(); });
}

void TweenAnimation::pause() {
  m_motion.stop();
}
