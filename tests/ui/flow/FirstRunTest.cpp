/*
 * Checks the gifts to a new player. They are handed out while the fixture starts the game; two
 * tests then take away the role, which is given last, and call grant() again. Without the role it
 * completes the gifts, with the role it leaves things as they are.
 */
#include "ui/flow/FirstRun.h"

#include "tests/ui/flow/FlowTest.h"
#include "ui/roles/skills/SkillManager.h"

namespace {

struct FirstRunTest : FlowTest {  // the managers have started, and so have their gifts
  static int skill(int id) { return count(SkillManager::instance->getSkillAttrsBySkillID(id)->itemID); }
  // As if the game had been killed before the last gift.
  static void interrupt() { ItemManager::instance->AddItem(ItemID::Role1, -count(ItemID::Role1)); }
};

TEST_F(FirstRunTest, NewPlayersGetARoleWithWeaponSkillsAndMoney) {
  EXPECT_EQ(count(ItemID::Role1), 1);
  EXPECT_EQ(count(ItemID::Coin), 1000);
  EXPECT_EQ(count(ItemID::Diamond), 20);
  EXPECT_EQ(count(850), 1);
  EXPECT_EQ(count(851), 0);
  EXPECT_EQ(count(853), 1) << "each role's first weapon";
  for (int id : {0, 3, 6, 9, 10, 12, 13}) EXPECT_EQ(skill(id), 1) << id;
  EXPECT_THAT(logged(), testing::IsEmpty());
}

TEST_F(FirstRunTest, WhoWasInterruptedGetsOnlyTheRest) {
  // 20 - 5 = 15, and grant() fills up to 20 again; adding whole gifts would end at 35 diamonds and
  // 2000 coins.
  ItemManager::instance->AddItem(ItemID::Diamond, -5);
  interrupt();
  FirstRun::grant("");
  EXPECT_EQ(count(ItemID::Role1), 1);
  EXPECT_EQ(count(ItemID::Coin), 1000);
  EXPECT_EQ(count(ItemID::Diamond), 20);
  EXPECT_EQ(skill(9), 1);

  ItemManager::instance->AddItem(ItemID::Coin, -400);
  FirstRun::grant("");
  EXPECT_EQ(count(ItemID::Coin), 600) << "what was spent is gone";
}

TEST_F(FirstRunTest, AMissingSkillIsSkipped) {
  interrupt();
  FirstRun::grant("999_many_6_");
  EXPECT_EQ(logged().size(), 2u);
  EXPECT_EQ(count(ItemID::Role1), 1);
}

}  // namespace
