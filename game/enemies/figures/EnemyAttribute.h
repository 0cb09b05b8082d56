// How strong one kind of enemy is in one level.
#pragma once

#include "engine/base/Record.h"

struct EnemyAttribute {
  int enemyID = 0;
  int level = 0;
  int hp = 0, attack = 0;
  int stamina = 0;                             // so many hits lose most of their force
  int minAngryEnergy = 0, maxAngryEnergy = 0;  // energy for the hero when it dies

  static const Record description;
};
