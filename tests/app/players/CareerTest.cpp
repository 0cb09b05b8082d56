// Guards the numbers of levels, gear and prices. When it fails, `build/dev/careers` shows the whole picture.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "app/players/Career.h"
#include "engine/base/Console.h"

namespace {

using Kind = VirtualPlayer::Kind;

constexpr int kLastLevel = 12;
constexpr float kLongestFight = 200;  // seconds

class CareerTest : public testing::Test {
 protected:
  ~CareerTest() override {
    Console::unsubscribe(m_subscription);
    EXPECT_THAT(m_errors, testing::IsEmpty());
  }

 private:
  std::vector<std::string> m_errors;
  int m_subscription = Console::subscribe([this](const Console::Message& message) {
    if (message.kind > Console::Kind::Warning) m_errors.push_back(message.text);
  });
};

TEST_F(CareerTest, ACarefulPlayerWinsEveryLevelWithWhatHeEarnsAndNeedsNewGearNowAndThen) {
  Career career(Kind::Fighter, 1);
  int fights = 0, shoppings = 0;
  for (; Career::level() < kLastLevel && fights < 2 * kLastLevel; ++fights) {
    Career::Fight fight = career.fight();
    EXPECT_LT(fight.seconds, kLongestFight) << "level " << fight.level;
    shoppings += !fight.gear.empty();
  }
  EXPECT_EQ(Career::level(), kLastLevel) << "after " << fights << " fights";
  EXPECT_THAT(shoppings, testing::AllOf(testing::Ge(1), testing::Le(5)));
}

TEST_F(CareerTest, WhoOnlyStrikesGetsStuckOnceAllKindsOfEnemiesHaveCome) {
  Career career(Kind::Masher, 1);
  Career::Fight fight;
  while (fight.defeat.empty() && Career::level() < kLastLevel) fight = career.fight();
  EXPECT_THAT(fight.level, testing::AllOf(testing::Ge(3), testing::Le(8)));
  EXPECT_FALSE(fight.gear.empty()) << "he can afford to become stronger";
}

}  // namespace
