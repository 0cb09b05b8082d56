#include "engine/base/Random.h"

#include <random>

namespace Random {
namespace {

std::mt19937 source{std::random_device()()};

}  // namespace

// The distributions of the standard library are not used: they differ between devices, but a seed must give the same
// game on all of them.

void seed(std::uint32_t seed) {
  source.seed(seed);
}

int range(int min, int max) {
  if (max <= min) return min;
  std::uint64_t span = std::int64_t(max) - min;
  return int(min + std::int64_t(source() * span >> 32));
}

float range(float min, float max) {
  constexpr std::uint32_t kLargest = (1u << 24) - 1;  // a float holds every whole number up to here
  return std::lerp(min, max, float(source() >> 8) / kLargest);
}

Vec3 inUnitSphere() {
  for (;;) {
    Vec3 point(range(-1.0f, 1.0f), range(-1.0f, 1.0f), range(-1.0f, 1.0f));
    if (glm::dot(point, point) <= 1) return point;
  }
}

}  // namespace Random
