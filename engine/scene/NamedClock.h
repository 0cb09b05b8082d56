// A pace of its own for a part of the game, such as the effects of a blow. A scene declares it:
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
  static Ref<NamedClock> find(std::string_view key);  // none when no scene declares it

  std::string key;
  float scale = 1;  // on top of the scale of all game time
};
