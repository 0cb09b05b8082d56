/*
 * Ends runs through the level model's door and then reads item counts, the scene and the journal.
 * What is picked up lies in the run's own data until a game over or the result screen turns it
 * into items, so counts are noted before that step and compared after it. A game over also leads
 * back to the menu, which takes some frames. The last two tests cover the offers made around a
 * run.
 */
#include "ui/flow/doors/LevelModelInterface.h"

#include "tests/ui/flow/FlowTest.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/shop/offers/UIGameEndBuy.h"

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
  // The repeated call must pay nothing, or the coins would rise by twice withBonus.
  levelMode.OnGameOver(0);
  EXPECT_EQ(count(ItemID::Coin), coins + withBonus);
  EXPECT_EQ(count(ItemID::Diamond), diamonds + 2);
  step(20);
  EXPECT_EQ(Scene::name(), "Menu");
}

// On a set-top box people stop playing by switching it off.
TEST_F(LevelModelInterfaceTest, WhoeverHasSeenTheResultKeepsAllOfIt) {
  for (auto end : {Disk::After::Kill, Disk::After::PowerCut}) {
    Disk disk(player.path());
    ModelLevelManager::instance->CurLevelID = 1;
    GameDataManager::StartGame(0, 0, 1, 1000);
    GameDataManager::addVal(PickUpType::金币, 30);
    GameDataManager::addVal(PickUpType::钻石, 2);
    int coins = count(ItemID::Coin), diamonds = count(ItemID::Diamond);
    facade().ShowTipUI(true);
    // Showing the result pays by itself, with no OnGameOver. The restart must give back exactly
    // this number, neither losing the coins nor paying them again.
    int after = count(ItemID::Coin);
    EXPECT_GE(after, coins + 30);
    EXPECT_GE(count(ItemID::Diamond), diamonds + 2);
    startAgain(disk, end);
    EXPECT_EQ(count(ItemID::Coin), after);
    EXPECT_EQ(count(ItemID::GameLevel), 1);
  }
}

TEST_F(LevelModelInterfaceTest, EveryRunIsPaid) {
  // One object serves both runs, so whatever stops a second payment for one run must not stop the
  // payment for the next.
  LevelModelInterface levelMode;
  for (int run = 0; run < 2; ++run) {
    facade().GoToLevelModelScene();
    step(20);
    GameDataManager::setVal(G_DataType::Coin_Collection, 10);
    int coins = count(ItemID::Coin);
    // Logging the end, even twice, must neither pay the coins nor use up the payment that
    // OnGameOver makes.
    levelMode.SendGameOverLog(false);
    levelMode.SendGameOverLog(false);
    levelMode.OnGameOver(0);
    EXPECT_EQ(count(ItemID::Coin), coins + facade().GetPlayerSingleRoundCurrencyWithAdd(0));
    step(20);
  }
}

TEST_F(LevelModelInterfaceTest, WhatWasTriedOutInARunIsOfferedOnce) {
  LevelModelInterface levelMode;
  Callback<bool> closed([](bool isBought) { Journal::note(isBought ? "bought" : "closed"); });
  levelMode.ShowStrenth(closed);
  EXPECT_THAT(Journal::take(), testing::ElementsAre("closed")) << "there was nothing";
  *GameRunUI::s_pushItemID = 31;
  levelMode.ShowStrenth(closed);
  step();
  EXPECT_EQ(UIGameEndBuy::instance->thing()->Iitem()->itemId, 31);
  EXPECT_THAT(Journal::take(), testing::IsEmpty());
  press(kBack);
  EXPECT_FALSE(widget("UIGameEndBuy"));
  EXPECT_THAT(Journal::take(), testing::ElementsAre("closed"));
}

TEST_F(LevelModelInterfaceTest, APackageIsOfferedByChance) {
  LevelModelInterface levelMode;
  Object& offer = Object::create("Offer");
  // A chance below 0 cannot be met and one above 1 cannot be missed, so the outcome is certain
  // although chance decides.
  levelMode.showPackage(offer, -1);
  EXPECT_FALSE(offer.isActive());
  levelMode.showPackage(offer, 1.1f);
  EXPECT_TRUE(offer.isActive());
}

}  // namespace
