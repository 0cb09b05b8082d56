/*
 * Checks that a set of holders reports a change when the first arrives and when the last leaves.
 */
#include "core/toolkit/Holds.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace {

TEST(HoldsTest, ActsOnTheFirstAndTheLast) {
  std::vector<bool> changes;
  Holds<int> holds([&](bool isHeld) { changes.push_back(isHeld); });
  holds.remove(1);
  holds.add(1), holds.add(1), holds.add(2);
  // One removal is enough although 1 was added twice.
  holds.remove(1);
  EXPECT_TRUE(holds.isHeld());
  EXPECT_FALSE(holds.isHeldBy(1));
  holds.remove(2);
  holds.clear();
  EXPECT_THAT(changes, testing::ElementsAre(true, false));
}

}  // namespace
