// The health of the enemy whom the hero hit last.
#pragma once

#include "engine/scene/Component.h"

class Object;

class GameRunEnemyUI final : public Component {
 public:
  static const Class description;

  void ShowEnemy(int /*curHP*/, int /*maxHP*/, const std::string& /*icon*/, const Ref<Object>& /*obj*/) {}
};
