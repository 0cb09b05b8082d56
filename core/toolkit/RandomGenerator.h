// Random numbers that repeat: the same seed gives the same road. With seed 0 every number is the lowest possible.
#pragma once

#include <cstdint>

class RandomGenerator {
 public:
  std::uint64_t originalSeed = 0, seed = 0;

  void Init(int newSeed);
  void Reset() { seed = originalSeed; }

  std::uint64_t NextRandom();
  int valueInt() { return int(NextRandom()); }
  int randomSeed() { return valueInt(); }  // a seed for another generator
  float value();                           // 0 to 1, both are possible
  float Range(float min, float max);
  int Range(int min, int max);  // max is excluded
};
