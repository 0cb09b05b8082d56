// The buttons of the hero's skills and of his pet's. The HUD does not show them yet.
#pragma once

#include "engine/scene/Component.h"

class GameRunSkillUI final : public Component {
 public:
  static const Class description;

  void init() {}
  void Refresh() {}
  void RefreshPetMsg() {}
  void Hide() {}
};
