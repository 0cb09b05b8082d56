// Motions one after the other and side by side.
//
//   MotionSequence()
//       .then(Motion::scale(digit, Vec3(2), 0.2f))
//       .then(Motion::move(digit, above, 0.3f)).with(Motion::scale(digit, Vec3(1), 0.1f))
//       .pause(0.5f)
//       .call(*this, [this] { hide(); });
#pragma once

#include "engine/animation/Motion.h"

class MotionSequence {
 public:
  MotionSequence& then(Motion motion);  // starts when all earlier motions are done
  MotionSequence& with(Motion motion);  // starts together with the motion added last
  MotionSequence& pause(float seconds);
  MotionSequence& call(const Entity& owner, Function<void()> run);  // when all earlier motions are done
  // Calls so many seconds after the start of the sequence.
  MotionSequence& callAt(float seconds, const Entity& owner, Function<void()> run);

  bool isRunning() const;
  void stop() const;
  operator Wait() const;

 private:
  MotionSequence& add(Motion motion, float start);

  RecycledList<Motion> m_motions;
  float m_lastStart = 0, m_end = 0;
};
