/*
 * Checks that the end of a run pays its coins, with their bonus, and its diamonds into the
 * player's items once, though it is reported twice, and that the menu follows.
 */
#include "ui/flow/LevelModelInterface.h"

#include "tests/ui/flow/FlowTest.h"

namespace {

using LevelModelInterfaceTest = FlowTest;

TEST_F(LevelModelInterfaceTest, ARunLeavesItsCoinsAndDiamondsOnce) {
  int coins = count(ItemID::Coin), diamonds = count(ItemID::Diamond);
  GameDataManager::addVal(PickUpType::金币, 30);
  GameDataManager::addVal(PickUpType::钻石, 2);
  int withBonus = facade().GetPlayerSingleRoundCurrencyWithAdd(0);
  EXPECT_GE(withBonus, 30);
  LevelModelInterface levelMode;
  levelMode.OnGameOver(0);
  levelMode.OnGameOver(0);
  EXPECT_EQ(count(ItemID::Coin), coins + withBonus);
  EXPECT_EQ(count(ItemID::Diamond), diamonds + 2);
  step(20);
  EXPECT_EQ(Scene::name(), "Menu");
}

}  // namespace
