// The pet that fights beside the hero. It does not exist yet.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class PetControl final : public Component {
 public:
  static const Class description;
  static inline Singleton<PetControl> instance;

  bool isFollowPlayer = true;  // not while the hero climbs on a boss

  void Reset() {}
  void StartSkill() {}  // its skill begins
  void StopSkill() {}
  void SetPetLimited(float /*left*/, float /*right*/) {}

  void onCreated() override { instance = this; }
};
