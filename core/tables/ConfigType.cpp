/*
 * Lists the text that belongs to each kind, in one table built at the first call.
 */
#include "core/tables/ConfigType.h"

const Names& names(ConfigType) {
  static const Names table{
      {"NONE", ConfigType::NONE},
      {"XML", ConfigType::XML},
      {"PREFAB", ConfigType::PREFAB},
      {"TEXT", ConfigType::TEXT},
      {"IMAGE", ConfigType::IMAGE}};
  return table;
}
