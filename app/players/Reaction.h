// What somebody sees reaches his hands a moment later, however many frames that takes.
#pragma once

#include <deque>

#include "engine/base/Clock.h"
#include "engine/base/Recycled.h"

template <class Sight>
class Reaction {
 public:
  explicit Reaction(float seconds) : m_delay(seconds) {}

  // To be called in each frame with what can be seen now. Answers what he acts on: nothing at first.
  const Sight* see(Sight now) {
    m_time += Clock::realDelta();
    m_seen.push_back({m_time, std::move(now)});
    if (!isDue(m_seen.front())) return nullptr;
    while (m_seen.size() > 1 && isDue(m_seen[1])) m_seen.pop_front();
    return &m_seen.front().sight;
  }

 private:
  struct Moment {
    double time;
    Sight sight;
  };
  bool isDue(const Moment& moment) const {
    return m_time - moment.time > m_delay - Clock::realDelta() / 2;  // it may come half a frame early
  }

  float m_delay;
  double m_time = 0;
  std::deque<Moment, Recycling<Moment>> m_seen;
};
