/*
 * Tells when a listener has ended and runs it behind a guard that receives the event's tag and
 * target.
 */
#include "core/events/OnGameEvent.h"

#include "engine/base/Guard.h"
#include "engine/scene/Component.h"

OnGameEvent OnGameEvent::whileRunning(const Component& component) const {
  OnGameEvent listener = *this;
  // Switching the component off and on again gives another run, so the old listener stays over.
  listener.m_run = component.runs();
  return listener;
}

bool OnGameEvent::isOver() const {
  if (!m_call) return true;
  // The empty handle marks a free function, which has no object that could go away.
  if (m_target == Handle()) return false;
  Entity* target = m_target.target();
  if (!target || !m_run) return !target;
  auto& component = static_cast<Component&>(*target);
  return !component.isRunning() || component.runs() != m_run;
}

void OnGameEvent::operator()(const Sender& sender, const GameEvent& event) const {
  guarded(event._TAG, m_target.target(), [&] { m_call(*this, sender, event); });
}

bool OnGameEvent::operator==(const OnGameEvent& other) const {
  return m_target == other.m_target && m_method == other.m_method && m_function == other.m_function;
}
