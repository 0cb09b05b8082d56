/*
 * Checks the rules of VIP levels without any panel, on a table of three short rows. Levels rise by
 * giving item 803, one for each, or by dealSuccess() on a row. Days pass only when a test moves
 * the wall clock.
 */
#include "ui/shop/vip/VIPManager.h"

#include "engine/base/Clock.h"
#include "engine/base/Dates.h"
#include "tests/support/StoreTest.h"

namespace {

struct VIPManagerTest : StoreTest {
  VIPManagerTest() : StoreTest({1, 2, 100, 803}) {
    content.write("data/VipCfg.xml", R"(<ArrayOfVipMessage>
      <VipMessage level="1" rewards="1_2,2_500"/><VipMessage level="2" bindItemLevel="4"/><VipMessage level="3"/></ArrayOfVipMessage>)");
    // A fixed noon keeps the day from changing during a test, and one added day crosses midnight
    // exactly once.
    Clock::setWallTicks(Date(2024, 3, 7, 12).ticks());
    vip.Init();
  }
  // Bound before the constructor's body runs, so the manager must exist once StoreTest is built.
  VIPManager& vip = *VIPManager::instance;
};

TEST_F(VIPManagerTest, NextLevelCanBeBoughtUntilTheLast) {
  EXPECT_EQ(vip.getMessage(-1)->level, 1);
  for (int level : {1, 2, 3}) {
    EXPECT_EQ(vip.getBuyMessage()->level, level);
    EXPECT_FALSE(vip.getBuyMessage()->isGet());
    give(803, 1);
  }
  EXPECT_FALSE(vip.getBuyMessage());
  // A fourth item exceeds the three levels. getMessage(-1) must then stay at the last row.
  give(803, 1);
  EXPECT_EQ(vip.getMessage(-1)->level, 3) << "a gift has brought one too many";
  auto gifts = vip.getMessage(1)->getRewards();
  EXPECT_EQ(gifts.at(1)->itemId, 2);
  EXPECT_EQ(gifts.at(1)->Count(), 500);
}

TEST_F(VIPManagerTest, FreeRevivesAndGiftsAreForEachDay) {
  EXPECT_FALSE(vip.canResurrect());
  give(803, 2);
  for (int day : {1, 2}) {
    for (int revive = 0; revive < 2; ++revive) {
      EXPECT_TRUE(vip.canResurrect()) << day;
      vip.AddResurrectd();
    }
    EXPECT_FALSE(vip.canResurrect());
    EXPECT_FALSE(vip.isTodayHasCollected(1));
    vip.setTodayHasCollected(1, 1);
    EXPECT_TRUE(vip.isTodayHasCollected(1));
    // The second round runs on the next day, where both the two revives and the gifts must be
    // available again.
    Clock::setWallTicks(Date::now().plusDays(1).ticks());
  }
}

TEST_F(VIPManagerTest, FighterThatComesWithALevelIsNeverMadeWeaker) {
  vip.getMessage(2)->dealSuccess(DealReason::Unlock, 0);
  EXPECT_EQ(count(100), 1);
  EXPECT_EQ(ItemManager::instance->GetItem(100)->Level(), 4);
  // Level 1 names no bindItemLevel. Unlocking it late must neither add a second fighter nor lower
  // the first from 4.
  vip.getMessage(1)->dealSuccess(DealReason::Unlock, 0);
  EXPECT_EQ(count(100), 1);
  EXPECT_EQ(ItemManager::instance->GetItem(100)->Level(), 4);
}

}  // namespace
