/*
 * Reads a separated list once and looks its numbers up by level, counted from 1: exact gives the
 * fallback outside the list, while nearest takes the closest end.
 */
#include "core/tables/LevelValues.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace {

TEST(LevelValuesTest, NoReadingLeavesTheList) {
  LevelValues<int> prices("100_x__400", '_', -1);
  EXPECT_THAT(prices.values(), testing::ElementsAre(100, -1, -1, 400))
      << "what is unreadable keeps its place";
  EXPECT_EQ(prices.exact(4), 400);
  EXPECT_EQ(prices.exact(5), -1);
  EXPECT_EQ(prices.exact(0), -1);
  EXPECT_EQ(prices.nearest(9), 400);
  EXPECT_EQ(prices.nearest(-5), 100);
  // The second argument is the level of the first entry, so 11 reads index 0.
  EXPECT_EQ(prices.nearest(11, 11), 100) << "where levels begin later";
  EXPECT_EQ(LevelValues<float>(',', 1.5f).nearest(1), 1.5f);
}

TEST(LevelValuesTest, HoldsSeveralLists) {
  LevelValues<int> bonuses("11,12,13,21,22", ',', -1);
  EXPECT_EQ(bonuses.slot(3, 0, 3), 13);
  // Index 1 * 3 + (1 - 1) = 3 holds 21.
  EXPECT_EQ(bonuses.slot(1, 1, 3), 21);
  EXPECT_EQ(bonuses.slot(4, 0, 3), -1) << "never one of the next list";
  EXPECT_EQ(bonuses.slot(3, 1, 3), -1);
}

}  // namespace
