/*
 * Checks that random numbers stay in their range, spread evenly and repeat after the same seed.
 */
#include "engine/base/Random.h"

#include <gtest/gtest.h>

namespace {

TEST(RandomTest, StaysInItsRange) {
  Random::seed(7);
  int counts[3]{};
  for (int i = 0; i < 3000; ++i) {
    // The upper end is left out, so -1, 0 and 1 become the indexes 0 to 2.
    ++counts[Random::range(-1, 2) + 1];
    float real = Random::range(0.1f, 0.3f);
    EXPECT_TRUE(real >= 0.1f && real <= 0.3f);
    EXPECT_LE(length(Random::inUnitSphere()), 1);
  }
  for (int count : counts) EXPECT_NEAR(count, 1000, 150);
  EXPECT_EQ(Random::range(4, 4), 4);
  // A reversed range gives its first bound.
  EXPECT_EQ(Random::range(4, 3), 4);
  EXPECT_NE(Random::range(-2147483647 - 1, 2147483647), Random::range(-2147483647 - 1, 2147483647));

  Random::seed(7);
  int first = Random::range(0, 1000000);
  Random::seed(7);
  EXPECT_EQ(Random::range(0, 1000000), first);
}

}  // namespace
