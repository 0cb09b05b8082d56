/*
 * Ties each way of being hurt to its name in graphs.
 */
#include "game/enemies/actions/fight/HurtTypeNames.h"

const Names& names(HurtType) {
  static const Names table(
      {{"普通受伤", HurtType::普通受伤},
       {"后退受伤", HurtType::后退受伤},
       {"后退击飞受伤", HurtType::后退击飞受伤}});
  return table;
}
