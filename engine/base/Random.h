// The engine's random source. Tests and plays set its seed, after which every draw is the same again.
#pragma once

#include <cstdint>

#include "engine/math/Math.h"

namespace Random {

void seed(std::uint64_t seed);

float value();                      // 0 to 1, both included
float range(float min, float max);  // both included
int range(int min, int max);        // without the maximum; `min` when there is nothing between
Vec3 insideSphere();                // of radius 1

}  // namespace Random
