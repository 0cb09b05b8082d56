#include "engine/base/Random.h"

#include <random>

namespace {

std::mt19937& generator() {
  static std::mt19937 generator{std::random_device{}()};
  return generator;
}

}  // namespace

// The library's distributions draw differently from one compiler to the next, so the rules are written out.
namespace Random {

void seed(std::uint64_t seed) {
  generator().seed(static_cast<std::mt19937::result_type>(seed));
}

float value() {
  return static_cast<float>(generator()() / double(std::mt19937::max()));
}

float range(float min, float max) {
  return min + (max - min) * value();
}

int range(int min, int max) {
  if (max <= min) return min;
  auto width = static_cast<std::uint64_t>(std::int64_t(max) - min);
  return static_cast<int>(min + static_cast<std::int64_t>(generator()() * width >> 32));
}

Vec3 insideSphere() {
  for (;;) {
    Vec3 point(range(-1.f, 1.f), range(-1.f, 1.f), range(-1.f, 1.f));
    if (length(point) <= 1) return point;
  }
}

}  // namespace Random
