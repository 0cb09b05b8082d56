/*
 * The part of a component that reaches beyond its own state: it passes changes of its life to
 * Life, calls by name to DelayedCalls and its routines to Routine. The component itself keeps only
 * flags, which are set before Life is told.
 */
#include "engine/scene/Component.h"

#include "engine/base/Routine.h"
#include "engine/scene/Class.h"
#include "engine/scene/DelayedCalls.h"
#include "engine/scene/Life.h"

const Class Component::description =
    Class::of<Component>("Component").field("enabled", &Component::isEnabled, &Component::setEnabled);

std::string Component::path() const {
  return fmt::format("{} ({})", m_object->path(), m_class->name());
}

std::string Component::unsetFields(const std::type_info& wanted) const {
  std::string names;
  m_class->each([&](const Field& field) {
    const Type& type = *field.type;
    // Only fields whose target class is exactly the wanted one count, not those for a class
    // derived from it.
    if (!type.targetClass || *type.targetClass != wanted) return;
    field.view(this, [&](const void* value) {
      // Without a target to ask for, a value counts as unset when it equals a newly made one.
      bool isNone = type.target ? !type.target(value) : type.equal(value, type.make().get());
      if (isNone) names += (names.empty() ? "" : ", ") + field.key;
    });
  });
  return names;
}

bool Component::isLeaving() const {
  return m_isLeaving || m_object->isLeaving();
}

void Component::setEnabled(bool enabled) {
  // Life hears only of real changes, so setting the same value twice has no effect.
  if (m_isEnabled == enabled) return;
  m_isEnabled = enabled;
  Life::componentSwitched(*this);
}

void Component::callLater(std::string_view operation, float delay) {
  DelayedCalls::add(*this, operation, delay);
}

void Component::callRepeatedly(std::string_view operation, float delay, float interval) {
  DelayedCalls::add(*this, operation, delay, interval);
}

void Component::cancelCalls(std::string_view operation) {
  DelayedCalls::cancel(*this, operation);
}

void Component::stopRoutines() {
  Routine::stopAllOf(*this);
}

void Component::destroy() {
  // A second call in the same frame must not hand the component to Life again.
  if (m_isLeaving) return;
  m_isLeaving = true;
  Life::destroyAtFrameEnd(*this);
}

void Component::destroyNow() {
  Life::destroyNow(*this);
}
