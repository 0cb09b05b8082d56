/*
 * Checks a generator that multiplies its state by 16807 modulo 2^31 - 1, and the ranges drawn from
 * it.
 */
#include "core/toolkit/RandomGenerator.h"

#include <gtest/gtest.h>

namespace {

TEST(RandomGeneratorTest, FollowsTheMinimalStandard) {
  RandomGenerator random;
  random.Init(1);
  EXPECT_EQ(random.NextRandom(), 16807u);
  EXPECT_EQ(random.NextRandom(), 282475249u);
  EXPECT_EQ(random.valueInt(), 1622650073);
  random.Reset();
  EXPECT_FLOAT_EQ(random.value(), 16807 / 2147483647.f);

  random.Init(0);
  // Zero times the multiplier stays zero, so the range gives its lower end.
  EXPECT_EQ(random.value(), 0);
  EXPECT_EQ(random.Range(3.f, 5.f), 3);

  random.Init(-1);
  // The negative seed is widened to 64 bits with all of them set.
  EXPECT_EQ(random.seed, ~std::uint64_t(0));
  EXPECT_LT(random.NextRandom(), 2147483647u);
}

TEST(RandomGeneratorTest, WholeNumbersStayBelowTheMaximum) {
  RandomGenerator random;
  // The inverse of the multiplier leads to the highest state, whose value rounds to 1.
  random.seed = 2147483646ull * 1407677000 % 2147483647;
  EXPECT_EQ(random.value(), 1);
  // The draw above moved the state on, so it is set again.
  random.seed = 2147483646ull * 1407677000 % 2147483647;
  // 1 * 10 would give 10, outside the range.
  EXPECT_EQ(random.Range(0, 10), 9);
  EXPECT_EQ(random.Range(4, 4), 4);
}

}  // namespace
