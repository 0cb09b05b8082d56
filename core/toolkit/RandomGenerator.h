// Chance that repeats: the same seed gives the same road. It is Park and Miller's minimal standard generator.
// From seed 0 every draw is the lowest one.
#pragma once

#include <cstdint>

class RandomGenerator {
 public:
  std::uint64_t originalSeed = 0, seed = 0;

  void Init(int newSeed);
  void Reset() { seed = originalSeed; }

  std::uint64_t NextRandom();
  int valueInt() { return int(NextRandom()); }
  int randomSeed() { return valueInt(); }  // for another generator
  float value();                           // 0 to 1, both included
  float Range(float min, float max);
  int Range(int min, int max);  // without the maximum
};
