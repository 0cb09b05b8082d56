/*
 * Checks that Draw::Rounds hands out all places before one comes again, and what it gives for one
 * place or none.
 */
#include "core/toolkit/Draw.h"

#include <gtest/gtest.h>

#include <set>

#include "engine/base/Random.h"

TEST(DrawTest, RoundsDoNotRepeat) {
  Random::seed(3);
  Draw::Rounds rounds;
  std::vector<int> seats;
  for (int i = 0; i < 40; ++i) seats.push_back(rounds.next(4));
  EXPECT_EQ(std::set<int>(seats.begin(), seats.begin() + 4).size(), 4);
  for (auto last = seats.begin() + 3; last + 4 <= seats.end(); last += 3)
    EXPECT_EQ(std::set<int>(last, last + 4).size(), 4) << "the last one, then the three others";
  // With a single place repeating cannot be avoided, and with none the answer is -1.
  EXPECT_EQ(rounds.next(1), 0);
  EXPECT_EQ(rounds.next(1), 0);
  EXPECT_EQ(rounds.next(0), -1);
}
