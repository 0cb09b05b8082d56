/*
 * Asks the facade for what a fight needs from the UI: the price of a revival, the pause during a
 * payment, roles, the clock and messages to the HUD. Prices follow from shared state, namely the
 * revivals so far, VIP rights and the server's parameters, so tests set these first and then ask.
 * Payments arrive as events, true for the start and false for the end.
 */
#include "ui/flow/doors/WQUIInterface.h"

#include "engine/base/Console.h"
#include "services/payment/PaymentManager.h"
#include "services/server/ServerData.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/shop/vip/VIPManager.h"

namespace {

using WQUIInterfaceTest = FlowTest;

TEST_F(WQUIInterfaceTest, TheFirstRevivalIsFreeAndVIPsHaveTheirOwn) {
  EXPECT_EQ(facade().getResurrectCost(), 0);
  facade().PayPlayerResurrection(false);
  EXPECT_FALSE(facade().CanFreeResurrect());
  EXPECT_EQ(facade().getResurrectCost(), 5);

  ItemManager::instance->AddItem(ItemID::VIP, 1);
  EXPECT_EQ(facade().getResurrectCost(), 0);
  // The bound of 20 keeps a VIP right that does not run out from hanging the test. The price would
  // then still be 0 and the last check would fail.
  for (int i = 0; i < 20 && VIPManager::instance->canResurrect(); ++i) facade().PayPlayerResurrection(false);
  EXPECT_GT(game->revivals, 1);
  EXPECT_EQ(facade().getResurrectCost(), 5);
}

TEST_F(WQUIInterfaceTest, EachPaidRevivalIsDearerUpToAnEnd) {
  // The free revival has to be used up first, or the price would be 0 whatever the count.
  facade().PayPlayerResurrection(false);
  auto priceAfter = [&](int revivals) {
    GameDataManager::setVal(G_DataType::Resurrect_Count, revivals);
    return facade().getResurrectCost();
  };
  // The price climbs with the count, 20 at a count of 3, and stops at 50 unless the server's
  // resurrectMax sets another limit.
  EXPECT_EQ(priceAfter(3), 20);
  EXPECT_EQ(priceAfter(20), 50);
  (*ServerData::Dynamicparams)["resurrectMax"] = "80";
  EXPECT_EQ(priceAfter(20), 80);
  (*ServerData::Dynamicparams)["resurrectMax"] = "-5";
  // A negative limit gives a price of 0, because a negative price would hand out diamonds.
  EXPECT_EQ(priceAfter(20), 0);
}

TEST_F(WQUIInterfaceTest, FurtherRevivalsCostDiamonds) {
  facade().PayPlayerResurrection(false);
  int before = count(ItemID::Diamond);
  for (int revivals : {2, 3}) {
    facade().PayPlayerResurrection(false);
    EXPECT_EQ(game->revivals, revivals);
  }
  EXPECT_EQ(count(ItemID::Diamond), before - 5 - 10);
}

TEST_F(WQUIInterfaceTest, APaymentPausesARunningFightUntilItEnds) {
  PaymentManager::OnPayEvent->emit(true);
  EXPECT_FALSE(game->isRunning);
  PaymentManager::OnPayEvent->emit(false);
  EXPECT_TRUE(game->isRunning);

  PaymentManager::OnPayEvent->emit(true);
  // The fight is left while the payment is still open, so its end finds nothing that it may set
  // running again.
  facade().GotoMenuScene(0);
  step(20);
  PaymentManager::OnPayEvent->emit(false);
  EXPECT_FALSE(game->isRunning) << "that fight is over";

  // The player has paused it himself.
  PaymentManager::OnPayEvent->emit(true);
  PaymentManager::OnPayEvent->emit(false);
  EXPECT_FALSE(game->isRunning);
}

TEST_F(WQUIInterfaceTest, RolesAreNamedByIndexOrItem) {
  // Index 1 and item 101 mean the same role. Unlocking it again at its highest level must not put
  // it back to level 1.
  EXPECT_FALSE(facade().IsRoleUnlock(1));
  facade().UnlockRole(1, false);
  EXPECT_TRUE(facade().IsRoleUnlock(101));
  EXPECT_EQ(facade().GetRoleLevel(1), 1);
  facade().UpgradeMax(101);
  facade().UnlockRole(101, false);
  EXPECT_EQ(facade().GetRoleLevel(1), 5) << "it keeps its level";
}

TEST_F(WQUIInterfaceTest, TheTimeOfTheRunIsAClock) {
  DynamicData::RunTime = 3725.9f;
  // 3725.9 seconds are 1 hour, 2 minutes and 5 seconds, and the fraction is dropped.
  EXPECT_EQ(facade().GetPlayerRunTime(), "01:02:05");
  DynamicData::Clear();
}

TEST_F(WQUIInterfaceTest, TellsTheHUDWhatTheGameShows) {
  std::vector<std::string> lines;
  int subscription = Console::subscribe([&](const Console::Message& line) { lines.push_back(line.text); });
  facade().SetEnemyPosition({1, 2, 3}, 4);
  facade().ShowBlackView(1);
  // Without a HUD the two calls leave a single line between them and do not crash.
  EXPECT_THAT(lines, testing::ElementsAre(testing::HasSubstr("GameRunUI.instance == null")));
  GameRunUI::Show();
  lines.clear();
  facade().SetEnemyPosition({1, 2, 3}, 4);
  facade().TapClickItem(5);
  // The listener holds a reference to the local lines, so it has to go before the test returns.
  Console::unsubscribe(subscription);
  EXPECT_THAT(lines, testing::ElementsAre(
                         testing::HasSubstr("ShowTargetEnemy: (1, 2, 3) 4"),
                         testing::HasSubstr("RefreshLeftAsNPCDistance"), testing::HasSubstr("ClickTheItem")));
}

}  // namespace
