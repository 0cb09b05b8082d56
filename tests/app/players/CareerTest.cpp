// Guards the numbers of levels, gear and prices. When it fails, `build/dev/careers` shows the whole picture.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <numeric>

#include "app/players/Career.h"
#include "app/players/Fights.h"
#include "tests/support/NoErrors.h"

namespace {

using Kind = VirtualPlayer::Kind;

constexpr int kLastLevel = 12, kMostFights = 20;
constexpr float kLongestFight = 200, kLongestWalk = 8;  // seconds

struct CareerTest : testing::Test {
  NoErrors noErrors;
};

TEST_F(CareerTest, ACarefulPlayerWinsEveryLevelWithWhatHeEarnsAndNeedsNewGearNowAndThen) {
  Career career(Kind::Fighter, 1);
  int fights = 0, shoppings = 0;
  // The limit on fights ends the loop for a player who is stuck on a level. The check of the level
  // after the loop then fails.
  for (; Career::level() < kLastLevel && fights < kMostFights; ++fights) {
    Career::Fight fight = career.fight();
    EXPECT_LT(fight.seconds, kLongestFight) << "level " << fight.level;
    EXPECT_LT(fight.pace.longest.seconds, kLongestWalk)
        << "with nothing to do on level " << fight.level << ", road " << fight.pace.longest.road << " at "
        << fight.pace.longest.place;
    // Counts fights that came with new gear, not the pieces, so several at once are one shopping.
    shoppings += !fight.gear.empty();
  }
  EXPECT_EQ(Career::level(), kLastLevel) << "after " << fights << " fights";
  EXPECT_THAT(shoppings, testing::AllOf(testing::Ge(1), testing::Le(5)));
}

// What each fight leaves is chance, what many leave together is not.
TEST_F(CareerTest, WhoSpendsWhatHeEarnsIsSafeAtFirstAndInDangerAfterwards) {
  constexpr int kLessons = 3;      // levels
  std::vector<float> early, late;  // percents of his health that each victory leaves
  for (unsigned seed : {1, 2}) {
    Career career(Kind::Fighter, seed, Career::Shops::AfterEachFight);
    int fights = 0;
    for (; Career::level() < kLastLevel && fights < kMostFights; ++fights) {
      Career::Fight fight = career.fight();
      // Defeats are left out, since they would pull the means down. A victory on level 3 still
      // counts as early, one on level 4 as late.
      if (fight.isVictory) (fight.level <= kLessons ? early : late).push_back(fight.health);
    }
    EXPECT_EQ(Career::level(), kLastLevel) << "after " << fights << " fights";
  }
  // The sum starts from a float, as an int would cut off the fractions. With no victories this is
  // 0 / 0, which is not a number, and the expectations below fail as they should.
  auto mean = [](const std::vector<float>& all) {
    return std::accumulate(all.begin(), all.end(), 0.f) / float(all.size());
  };
  EXPECT_GT(mean(early), 80);
  EXPECT_THAT(mean(late), testing::AllOf(testing::Gt(40), testing::Lt(80)));
}

TEST_F(CareerTest, FightsLastAsLongOnASlowDevice) {
  auto secondsWith = [](float frame) {
    Fights::frame = frame;
    Career career(Kind::Masher, 1);
    float seconds = 0;
    for (int i = 0; i < 4; ++i) seconds += career.fight().seconds;
    return seconds;
  };
  // The frame length is shared by all fights and stays set. The slow run therefore comes first,
  // and the fixed step is what remains for later tests. A slow total of 108 seconds against 100
  // gives 1.08 and passes, 115 does not.
  float slow = secondsWith(1 / 15.0f), usual = secondsWith(Clock::kFixedStep);
  EXPECT_NEAR(slow / usual, 1, 0.1f);
}

// Where a single one first falls is chance.
TEST_F(CareerTest, WhoOnlyStrikesGetsStuckOnceAllKindsOfEnemiesHaveCome) {
  std::vector<int> levels;
  bool isStronger = false;
  for (unsigned seed : {1, 2, 3}) {
    Career career(Kind::Masher, seed);
    Career::Fight fight;
    while (fight.defeat.empty() && Career::level() < kLastLevel) fight = career.fight();
    levels.push_back(fight.level);
    // Looks only at the last fight of each career, and one career with gear there is enough.
    isStronger |= !fight.gear.empty();
  }
  std::ranges::sort(levels);
  // After sorting, the middle one of three is the median, so one odd career does no harm: 2, 5 and
  // 11 give 5 and pass.
  EXPECT_THAT(levels[1], testing::AllOf(testing::Ge(3), testing::Le(8))) << testing::PrintToString(levels);
  EXPECT_TRUE(isStronger) << "nobody could afford gear after his defeat";
}

}  // namespace
