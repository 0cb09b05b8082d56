/*
 * Pairs the enumerators of both types with the texts that name them; a table is built on the first
 * call and asks for storage as numbers.
 */
#include "leveldata/records/SpawnType.h"

const Names& names(SpawnType) {
  static const Names table(
      {{"Boss1", SpawnType::Boss1},
       {"障碍物", SpawnType::障碍物},
       {"收集物", SpawnType::收集物},
       {"道具", SpawnType::道具},
       {"小怪", SpawnType::小怪},
       {"陷阱", SpawnType::陷阱}},
      Names::Stored::Numbers);
  return table;
}

const Names& names(SpawnGroupType) {
  static const Names table(
      {{"曲线", SpawnGroupType::曲线}, {"手动", SpawnGroupType::手动}}, Names::Stored::Numbers);
  return table;
}
