// Raised when the player's gear has changed during a run. The hero reads his health and strength again.
#pragma once

#include "core/events/GameEvent.h"

struct GameDataChangeEvent : GameEvent {
  static constexpr const char* Evt_tag = "GameDataChangeEvent";
  GameDataChangeEvent() : GameEvent(Evt_tag) {}
};
