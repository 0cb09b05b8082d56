#include "ui/flow/LevelModelInterface.h"

#include "tests/ui/flow/FlowTest.h"

namespace {

using LevelModelInterfaceTest = FlowTest;

TEST_F(LevelModelInterfaceTest, ARunLeavesItsCoinsAndDiamondsOnce) {
  GameDataManager::addVal(PickUpType::金币, 30);
  GameDataManager::addVal(PickUpType::钻石, 2);
  LevelModelInterface levelMode;
  levelMode.OnGameOver(0);
  levelMode.OnGameOver(0);
  EXPECT_EQ(count(ItemID::Coin), 30);
  EXPECT_EQ(count(ItemID::Diamond), 2);
  step(20);
  EXPECT_EQ(Scene::name(), "Menu");
}

}  // namespace
