// Lets a part of the game, such as the effects of a blow, run at a speed of its own. A scene declares the clock:
//
//   <object name="Clocks"><NamedClock key="AttackEffect"/></object>
//
//   if (Ref<NamedClock> clock = NamedClock::find("AttackEffect")) clock->scale = 0.2f;
#pragma once

#include <string>

#include "engine/scene/Component.h"

class NamedClock : public Component {
 public:
  static const Class description;
  static Ref<NamedClock> find(std::string_view key);  // none if no scene declares it

  std::string key;
  float scale = 1;  // multiplied by the scale of all game time
};
