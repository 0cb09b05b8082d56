// A tester has picked up a pet.
#pragma once

#include "core/events/GameEvent.h"

struct PickUpPetEvent : GameEvent {
  static constexpr const char* Evt_Tag = "PickUpPetEvent";
  static constexpr const char* Tag = Evt_Tag;
  explicit PickUpPetEvent(int petId) : GameEvent(Tag), petId(petId) {}
  int petId;
};
