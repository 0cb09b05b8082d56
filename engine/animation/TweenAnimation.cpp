#include "engine/animation/TweenAnimation.h"

const Class TweenAnimation::description =
    Class::of<TweenAnimation>("TweenAnimation")
        .field("property", &TweenAnimation::property, &TweenAnimation::setProperty)
        .field("from", &TweenAnimation::from)
        .field("to", &TweenAnimation::to)
        .field("delay", &TweenAnimation::delay)
        .field("duration", &TweenAnimation::duration)
        .field("loops", &TweenAnimation::loops)
        .field("thereAndBack", &TweenAnimation::thereAndBack)
        .field("ease", &TweenAnimation::ease)
        .field("autoplay", &TweenAnimation::autoplay)
        .field("whenShown", &TweenAnimation::whenShown)
        .field("played", &TweenAnimation::played)
        .field("done", &TweenAnimation::done)
        .operation("rewind", &TweenAnimation::rewind)
        .operation("restart", &TweenAnimation::restart)
        .operation("pause", &TweenAnimation::pause);

void TweenAnimation::setProperty(std::string name) {
  m_property = PartProperty(name);
  m_propertyName = std::move(name);
  m_target = {};
}

void TweenAnimation::onCreated() {
  findTarget();
  if (autoplay) restart();
}

void TweenAnimation::onEnabled() {
  if (whenShown) restart();
}

void TweenAnimation::findTarget() {
  if (m_target) return;
  m_target = BoundProperty(m_property, object());
  m_rest = m_target.read();
}

Vec4 TweenAnimation::valueOf(const std::string& text) const {
  return text.empty() ? m_rest : m_property.parse(text);
}

void TweenAnimation::rewind() {
  pause();
  findTarget();
  m_target.write(valueOf(from));
}

void TweenAnimation::restart() {
  rewind();
  auto set = [this](Vec4 value) { m_target.write(value); };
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
