// Says on a template of a skill how many of it are held ready.
#pragma once

#include "engine/scene/Component.h"

class SkillCache final : public Component {
 public:
  static const Class description;
  int number = 1;
};
