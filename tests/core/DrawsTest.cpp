/*
 * Checks the drawing helpers: choosing a place by its rate, shuffling, and rounds without repeats.
 * A fixed seed makes the random ones come out the same in each run.
 */
#include "core/toolkit/Draws.h"

#include <gmock/gmock.h>

#include <set>

TEST(DrawsTest, RatesShareWhatIsDrawn) {
  const std::vector<int> rates{10, 20, 30};
  // The rates take 0 to 9, 10 to 29 and 30 to 59. From 60 on nothing is hit, and the given -1
  // comes back.
  const std::pair<int, int> cases[] = {{0, 0},  {9, 0},  {10, 1},  {29, 1},
                                       {30, 2}, {59, 2}, {60, -1}, {99, -1}};
  for (auto [drawn, place] : cases) EXPECT_EQ(Draws::byRate(rates, drawn, -1), place) << drawn;
  // A draw of 0 must pass over the rate of 0 and land on the second place.
  EXPECT_EQ(Draws::byRate(std::vector<float>{0, 0.5f}, 0.f), 1) << "what has no rate is never drawn";
  EXPECT_EQ(Draws::byRate(std::vector<int>{}, 0), 0);
}

TEST(DrawsTest, ShuffledHasAll) {
  Random::seed(3);
  EXPECT_THAT(Draws::shuffled(3, 5), testing::UnorderedElementsAre(3, 4, 5));
  // An end below the start gives an empty list.
  EXPECT_THAT(Draws::shuffled(3, 2), testing::IsEmpty());
  std::vector<std::string> words{"a", "b", "c", "d", "e"};
  auto before = words;
  Draws::shuffle(words);
  EXPECT_NE(words, before);
  EXPECT_THAT(words, testing::UnorderedElementsAreArray(before));
}

TEST(DrawsTest, RoundsDoNotRepeat) {
  Random::seed(3);
  Draws::Rounds rounds;
  std::vector<int> shown;
  for (int i = 0; i < 40; ++i) shown.push_back(rounds.next(4));
  EXPECT_EQ(std::set<int>(shown.begin(), shown.begin() + 4).size(), 4);
  for (std::size_t i = 4; i + 3 <= shown.size(); i += 3)
    EXPECT_EQ(std::set<int>(shown.begin() + i - 1, shown.begin() + i + 3).size(), 4) << i;
  EXPECT_EQ(Draws::Rounds().next(1), 0);
  EXPECT_EQ(rounds.next(1), 0) << "and ends";
}
