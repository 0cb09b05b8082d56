// Chance in the game. The same seed gives the same game.
#pragma once

#include <cstdint>

#include "engine/math/Math.h"

namespace Random {

void seed(std::uint32_t seed);  // otherwise every start of the process has its own

int range(int min, int max);        // without max, but min when both are equal
float range(float min, float max);  // both ends included
Vec3 inUnitSphere();

}  // namespace Random
