// Tell of weapons. Nobody sends them so far: whoever owns a new weapon hears it from the `ItemCountChangeEvent`.
#pragma once

#include "core/events/GameEvent.h"

struct EquipCreatedEvent : GameEvent {
  static constexpr const char* Tag = "EquipCreatedEvent";
  explicit EquipCreatedEvent(bool isRide) : GameEvent(Tag), isRide(isRide) {}
  bool isRide;
};

struct EquipmentUpdateEvent : GameEvent {
  static constexpr const char* Tag = "EquipmentUpdateEvent";
  EquipmentUpdateEvent() : GameEvent(Tag) {}
};
