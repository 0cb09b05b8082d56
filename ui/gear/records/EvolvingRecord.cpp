/*
 * Turns the level into a stage: with last levels 10 and 20, level 10 is still stage 1, 11 is stage
 * 2 and 21 is stage 3.
 */
#include "ui/gear/records/EvolvingRecord.h"

#include "ui/gear/records/Progression.h"

int EvolvingRecord::stage() const {
  int level = GameHelper::getLevel(*this);
  if (level < getEvolutionMaxLevel()) return 1;
  return level < getSuperEvolutionMaxLevel() ? 2 : 3;
}
