/*
 * Groups presses by place and time. follow() joins a press to a series less than 50 canvas units
 * away, or opens a new one, and answers when it began. Both public methods first drop the series
 * whose pause was too long.
 */
#include "engine/ui/PressSeries.h"

#include "engine/base/Clock.h"

PressSeries PressSeries::taps{0.45}, PressSeries::play{0.35};

void PressSeries::forgetEnded() {
  std::erase_if(*m_all, [this](const Series& one) { return Clock::realTime() >= one.last + m_pause; });
}

double PressSeries::follow(Vec2 place) {
  constexpr float kReach = 50;  // canvas units; a thumb does not always come to the same point
  forgetEnded();
  auto isHere = [&](const Series& one) { return glm::distance(one.place, place) < kReach; };
  auto series = std::ranges::find_if(*m_all, isHere);
  if (series == m_all->end()) series = m_all->insert(series, {place, Clock::realTime(), 0});
  // Only the time is renewed; the place stays that of the first press.
  series->last = Clock::realTime();
  return series->began;
}

double PressSeries::began() {
  forgetEnded();
  auto latest = std::ranges::max_element(*m_all, {}, &Series::last);
  return latest == m_all->end() ? Clock::realTime() : latest->began;
}
