// Lends the hero a pet, a weapon or wings for the rest of the run. It does not exist yet.
#pragma once

#include "engine/scene/Component.h"

struct PetAnimalConfigs;

class GameRunPush final : public Component {
 public:
  static const Class description;

  void init() {}
  void Hide() {}
  static std::shared_ptr<PetAnimalConfigs>
  getPushPet();  // the player's own, or the one that goes with the role
};
