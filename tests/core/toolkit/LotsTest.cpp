/*
 * Checks drawing a row by its weight and shuffling the indices below a count.
 */
#include "core/toolkit/Lots.h"

#include <set>

#include "tests/support/EngineTest.h"

namespace {

struct LotsTest : EngineTest {};

TEST_F(LotsTest, FindsTheRowOfAPoint) {
  struct Row {
    int chance;
  };
  const std::vector<int> rates = {10, 0, 20, 30};
  // The rows cover 0-9, nothing, 10-29 and 30-59; a point past the total of 60 gives the default
  // row 0.
  const std::pair<int, int> answers[] = {{0, 0}, {9, 0}, {10, 2}, {29, 2}, {30, 3}, {59, 3}, {60, 0}};
  for (auto [point, index] : answers) EXPECT_EQ(Lots::byRate(rates, point), index) << point;
  EXPECT_EQ(Lots::byRate(std::vector<Row>{{5}, {5}}, &Row::chance, 5), 1);
  EXPECT_EQ(Lots::byRate(std::vector<Row>{{5}}, &Row::chance, 5, -1), -1);
}

TEST_F(LotsTest, ShufflesAll) {
  std::set<RecycledList<int>> orders;
  // With 6 equally likely orders, 200 draws miss one about once in 10^15 runs.
  for (int i = 0; i < 200; ++i) {
    auto order = Lots::shuffled(3);
    EXPECT_THAT(order, testing::UnorderedElementsAre(0, 1, 2));
    orders.insert(order);
  }
  EXPECT_EQ(orders.size(), 6u);
  EXPECT_TRUE(Lots::shuffled(0).empty());
}

}  // namespace
