/*
 * Makes both bounds of a range known as the fields min and max.
 */
#include "game/enemies/figures/RandomValues.h"

const Record FloatRandom::description = Record::of<FloatRandom>("FloatRandom").FIELDS(FloatRandom, min, max);
const Record IntRandom::description = Record::of<IntRandom>("IntRandom").FIELDS(IntRandom, min, max);
