/*
 * Pairs each fog mode with its name, in a table made at the first call.
 */
#include "engine/render/Atmosphere.h"

const Names& names(FogMode) {
  static const Names table{
      {"Linear", FogMode::Linear},
      {"Exponential", FogMode::Exponential},
      {"ExponentialSquared", FogMode::ExponentialSquared}};
  return table;
}
