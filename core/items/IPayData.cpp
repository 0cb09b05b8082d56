/*
 * Builds the names of DealReason once, on first use; SuperEvolution must stay the last constant,
 * as it bounds the range.
 */
#include "core/items/IPayData.h"

#include "engine/base/EnumNames.h"

const Names& names(DealReason) {
  static const Names table = namesOf<DealReason, 0, int(DealReason::SuperEvolution)>();
  return table;
}
