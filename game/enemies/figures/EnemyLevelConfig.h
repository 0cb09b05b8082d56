// The enemies of a level and their strength. It stands on the level's object in the scene of the runs. Roads only say who
// strikes, shoots, pushes or is big, so the same road has other enemies on another level.
#pragma once

#include "engine/scene/Component.h"
#include "game/enemies/figures/EnemyAttribute.h"

class EnemyLevelConfig final : public Component {
 public:
  static const Class description;

  std::vector<std::string> enemyNames;  // in place of those that `SpawnManager` has from the scene
  std::vector<EnemyAttribute> enemyAttributes;
  int strikers = 1;  // so many strike at once
};
