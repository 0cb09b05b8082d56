#include "game/enemies/figures/RandomValues.h"

const Record FloatRandom::description =
    Record::of<FloatRandom>("FloatRandom").field("min", &FloatRandom::min).field("max", &FloatRandom::max);
const Record IntRandom::description =
    Record::of<IntRandom>("IntRandom").field("min", &IntRandom::min).field("max", &IntRandom::max);
