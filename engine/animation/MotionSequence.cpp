/*
 * Places motions on a common time line by adding to their delays; `Motion::stepAll` then runs them
 * like others.
 */
#include "engine/animation/MotionSequence.h"

// The length is read before the delay is added, or `start` would count twice. A shorter parallel
// motion does not pull the end back.
MotionSequence& MotionSequence::add(Motion motion, float start) {
  m_lastStart = start;
  m_end = std::max(m_end, start + motion.length());
  m_motions.push_back(motion.delay(start));
  return *this;
}

MotionSequence& MotionSequence::then(Motion motion) {
  return add(motion, m_end);
}
MotionSequence& MotionSequence::with(Motion motion) {
  return add(motion, m_lastStart);
}

MotionSequence& MotionSequence::pause(float seconds) {
  m_lastStart = m_end += seconds;
  return *this;
}

MotionSequence& MotionSequence::call(const Entity& owner, Function<void()> run) {
  return callAt(m_end, owner, std::move(run));
}

// Leaves the end and the last start alone, so a call takes no time in the sequence.
MotionSequence& MotionSequence::callAt(float seconds, const Entity& owner, Function<void()> run) {
  m_motions.push_back(Motion::call(owner, std::move(run)).delay(seconds));
  return *this;
}

bool MotionSequence::isRunning() const {
  return std::ranges::any_of(m_motions, &Motion::isRunning);
}

void MotionSequence::stop() const {
  for (const Motion& motion : m_motions) motion.stop();
}

MotionSequence::operator Wait() const {
  return until([*this] { return !isRunning(); });
}
