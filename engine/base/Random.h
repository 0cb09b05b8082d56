// Random numbers. The same seed gives the same game.
#pragma once

#include <cstdint>

#include "engine/math/Math.h"

namespace Random {

void seed(std::uint32_t seed);  // without it every start of the process has a seed of its own

int range(int min, int max);        // max is excluded; min when both are equal
float range(float min, float max);  // both are included
Vec3 inUnitSphere();

}  // namespace Random
