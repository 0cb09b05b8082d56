/*
 * Derives each number from the one before by a multiplication and a remainder. Both ranges and
 * `value` take exactly one such step, so the order of calls decides what each caller gets.
 */
#include "core/toolkit/RandomGenerator.h"

#include <algorithm>

namespace {

constexpr std::uint64_t A = 16807, M = 2147483647;

}  // namespace

void RandomGenerator::Init(int newSeed) {
  // A negative seed becomes a huge unsigned number, which the first draw brings below M.
  originalSeed = seed = std::uint64_t(std::int64_t(newSeed));
}

std::uint64_t RandomGenerator::NextRandom() {
  return seed = seed * A % M;
}

float RandomGenerator::value() {
  return float(double(NextRandom()) / double(M));
}

float RandomGenerator::Range(float min, float max) {
  return (max - min) * value() + min;
}

int RandomGenerator::Range(int min, int max) {
  std::int64_t span = std::int64_t(max) - min;
  auto drawn = std::int64_t(float(span) * value());
  if (span > 0) drawn = std::min(drawn, span - 1);  // `value` can be 1
  return int(min + drawn);
}
