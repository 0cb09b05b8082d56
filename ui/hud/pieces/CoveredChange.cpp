#include "ui/hud/pieces/CoveredChange.h"

const Class CoveredChange::description = Class::of<CoveredChange>("CoveredChange");

void CoveredChange::play(const Callback<>& midway, const Callback<>& end) {
  m_midway = midway;
  m_end = end;
  object().setActive(true);
  if (isRunning()) return m_covering.start(*this, &CoveredChange::cover);
  m_midway.fire();  // the whole panel is hidden, and nobody sees anything
  m_end.fire();
}

Routine CoveredChange::cover() {
  TweenAnimation& motion = *object().get<TweenAnimation>();
  float half = motion.duration * float(motion.loops) / 2;
  motion.restart();
  co_await seconds(motion.delay + half);
  m_midway.fire();
  co_await seconds(half);
  object().setActive(false);
  m_end.fire();
}
