// Something that stands still as long as there is at least one reason for it.
//
//   enum class Hold { Skill, Flinch };
//   Holds<Hold> m_holds{[this](bool isHeld) { m_animator->speed = isHeld ? 0 : m_speed; }};
//
//   m_holds.add(Hold::Skill);       // the animator stops
//   m_holds.add(Hold::Skill);       // the same reason again changes nothing
//   m_holds.remove(Hold::Skill);    // the animator goes on
#pragma once

#include <functional>
#include <set>

#include "engine/base/Recycled.h"

template <class Reason>
class Holds {
 public:
  explicit Holds(std::function<void(bool isHeld)> changed = nullptr) : m_changed(std::move(changed)) {}
  Holds(const Holds&) = delete;  // `changed` acts on its owner
  Holds& operator=(const Holds&) = delete;

  void add(Reason reason) {
    if (m_reasons.insert(reason).second && m_reasons.size() == 1) tell();
  }
  void remove(Reason reason) {
    if (m_reasons.erase(reason) && m_reasons.empty()) tell();
  }
  void clear() {
    if (!std::exchange(m_reasons, {}).empty()) tell();
  }

  bool isHeld() const { return !m_reasons.empty(); }
  bool isHeldBy(Reason reason) const { return m_reasons.contains(reason); }

 private:
  void tell() {
    if (m_changed) m_changed(isHeld());
  }

  std::set<Reason, std::less<>, Recycling<Reason>> m_reasons;
  std::function<void(bool)> m_changed;
};
