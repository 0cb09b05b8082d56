/*
 * Ties an event to its sending component, compared by address, not content.
 */
#include "core/events/GameEvent.h"

#include "engine/scene/Component.h"

Sender::Sender(const Component& component) : component(const_cast<Component*>(&component)) {}

bool Sender::is(const Component& other) const {
  return component.get() == &other;
}
