// The enemies of a level and their strength. It stands on the level's object in the scene of the runs.
#pragma once

#include "engine/scene/Component.h"
#include "game/enemies/figures/EnemyAttribute.h"

class EnemyLevelConfig final : public Component {
 public:
  static const Class description;

  std::vector<EnemyAttribute> enemyAttributes;
};
