#include "ui/hud/pieces/CoveredChange.h"

const Class CoveredChange::description = Class::of<CoveredChange>("CoveredChange");

void CoveredChange::play(const Callback<>& midway, const Callback<>& end) {
  m_midway = midway;
  m_end = end;
  object().setActive(true);
  if (isRunning()) return m_covering.start(*this, &CoveredChange::cover);
  uncover();  // the whole panel is hidden, and nobody sees anything
}

Routine CoveredChange::cover() {
  TweenAnimation& motion = *object().get<TweenAnimation>();
  float half = motion.duration * float(motion.loops) / 2;
  motion.restart();
  co_await seconds(motion.delay + half);
  m_midway.fire();
  co_await seconds(half);
  object().setActive(false);
}

// Also when its panel is hidden meanwhile: a run would wait for its road for ever, and the cover stay when the panel comes back.
void CoveredChange::uncover() {
  object().setActive(false);
  m_midway.fire();
  m_end.fire();
}
