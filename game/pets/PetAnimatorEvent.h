// Asks the pets' models to play an animation. Every model hears it.
#pragma once

#include "core/events/GameEvent.h"

enum class PetAnimatorEventType { Stand, Run, Attack, Skill };

struct PetAnimatorEvent : GameEvent {
  static constexpr const char* Tag = "Pet_Animator_Evt";
  explicit PetAnimatorEvent(PetAnimatorEventType type, int param = 0)
      : GameEvent(Tag), eventType(type), param(param) {}

  PetAnimatorEventType eventType;
  int param;
};
