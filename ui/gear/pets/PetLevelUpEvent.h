// The pet that goes along, or its level, has changed.
#pragma once

#include "core/events/GameEvent.h"

struct PetLevelUpEvent : GameEvent {
  static constexpr const char* EVT_TAG = "PlayerLevelUpEvent";
  static constexpr const char* Tag = EVT_TAG;
  PetLevelUpEvent() : GameEvent(Tag) {}
};
