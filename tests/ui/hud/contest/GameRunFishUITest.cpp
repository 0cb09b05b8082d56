/*
 * Drives the shooting contest of the HUD by keys, taps and stepped time, and then reads coins,
 * cannon level and visible widgets back. The fixture writes its own small fish table, selects the
 * mode and the level, raises the ship and then shows the run HUD before the fish UI. Coins of the
 * contest lie in Coin_Collection, apart from the purse that count(ItemID::Coin) reads, and several
 * tests turn on what moves between the two. Journal keeps notes such as "resumed" until take()
 * empties it, so the place of a take() among the steps matters.
 */
#include "core/events/GameEventDispatcher.h"
#include "engine/storage/Files.h"
#include "tests/ui/hud/HudTest.h"
#include "ui/events/fish/FishManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/hud/contest/GameFishContinueUI.h"
#include "ui/hud/contest/GameRunFishUI.h"
#include "ui/hud/results/GameOverFishUI.h"
#include "ui/hud/results/GameOverUI.h"
#include "ui/shell/widgets/UIPositionPoint.h"

namespace {

using testing::ElementsAre;

struct GameRunFishUITest : HudTest {
  GameRunFishUITest() {
    // Kind 1 has the probability 1 and kind 2 has -1, so the catch test gets a sure catch and a
    // sure miss and does not depend on chance.
    content.write("data/FishAttr.xml", R"(<ArrayOfFishConfig>
      <FishConfig itemID="1200" fishID="1" coinNumber="8" coinNumberShow="8" probabilityWithShipLevel="1"/>
      <FishConfig itemID="1201" fishID="2" coinNumber="9" probabilityWithShipLevel="-1"/></ArrayOfFishConfig>)");
    GameDataManager::SetGameMode(GameModel::捕鱼模式);
    GameDataManager::setVal(G_DataType::Game_Level, -1);
    // The cannon starts on the level of the ship, so this 3 is the starting point from which the
    // tests below count their key presses.
    raise(3);
    GameRunUI::Show();
    fish().Show();
  }

  static GameRunFishUI& fish() { return *hud().m_fishUI; }
  static void raise(int level) { ItemManager::instance->UpgradeItemTo(ShipConfig::kFree, level); }
  static void setCoins(int number) { GameDataManager::setVal(G_DataType::Coin_Collection, number); }
  static int coins() { return GameDataManager::getVali(G_DataType::Coin_Collection); }
  // Tests that go on with confirm or with a result panel call this first, so that their input does
  // not meet the introduction.
  static void closeIntroduction() {
    stepFor(1);
    press(kBack);
  }
  static bool sees(const std::string& part) { return bool(widget(path("m_fishUI/" + part))); }
};

TEST_F(GameRunFishUITest, NothingElseOfTheHudIsSeen) {
  EXPECT_TRUE(sees("Counter"));
  EXPECT_TRUE(widget(path("m_objectPause")));
  for (const char* other :
       {"m_objectUI", "m_skillUI", "m_energyUI", "m_targetUI", "propButtons", "m_objectMoveRole"})
    EXPECT_FALSE(widget(path(other))) << other;
  // Both calls would bring widgets of an ordinary run onto the screen; in this mode they must have
  // no visible effect.
  hud().PlayGoAnimation();
  hud().ShowPropButtons();
  EXPECT_FALSE(widget(path("m_unlockAni")));
  EXPECT_FALSE(widget(path("propButtons")));
}

TEST_F(GameRunFishUITest, AShotTakesItsPriceAndAFrenzyNothing) {
  int price = fish().game_getBulletCoins();
  // With a price p, p + 1 coins leave 1 after the first shot, and that cannot pay the second. This
  // holds as long as a shot on level 3 costs more than 1.
  setCoins(price + 1);
  // This is more than a question: an answer of true has already taken the price out of
  // Coin_Collection, so each call counts as a shot.
  EXPECT_TRUE(fish().game_isEnableShoot());
  EXPECT_EQ(coins(), 1);
  EXPECT_EQ(text(path("m_fishUI/Counter/Count")), "1");
  EXPECT_FALSE(fish().game_isEnableShoot());
  EXPECT_TRUE(sees("m_animatorFishFinish"));
  fish().game_fishCrazyStart();
  // Hides the picture but does not end the frenzy. Shots stay free until game_fishCrazyStop, so
  // the state may not be read from the animator.
  widget(path("m_fishUI/m_animatorCrazy"))->setActive(false);
  EXPECT_TRUE(fish().game_isEnableShoot()) << "with or without its picture";
  fish().game_fishCrazyStop();
  // A shot is free while the upgrade tips are shown, too. The count at the end, still 1, covers
  // this shot and the one in the frenzy.
  fish().game_showUpgradeTips(true);
  EXPECT_TRUE(fish().game_isEnableShoot());
  fish().game_showUpgradeTips(false);
  // The opposite case: the picture is on but no frenzy was started, so the shot must fail for want
  // of coins.
  fish().m_animatorCrazy->setActive(true);
  EXPECT_FALSE(fish().game_isEnableShoot());
  EXPECT_EQ(coins(), 1);
}

TEST_F(GameRunFishUITest, TheCannonHasTheLevelsOfTheShip) {
  EXPECT_EQ(fish().game_getShipLevel(), 3);
  // Three steps down from 3 would lead to 0; the cannon stops at 1, where the arrow to a lower
  // level disappears as well.
  press(kKeyDown);
  press(kKeyDown);
  press(kKeyDown);
  EXPECT_EQ(fish().game_getShipLevel(), 1);
  EXPECT_FALSE(sees("Cannon/m_objectPrevius"));
  // The arrow and the key do the same, one level each: 1 to 2, then 2 to 3.
  tap(path("m_fishUI/Cannon/m_objectNext"));
  press(kKeyUp);
  EXPECT_EQ(fish().game_getShipLevel(), 3);
  // The dots are counted from 0, so index 2 is the dot of level 3.
  EXPECT_EQ(fish().m_dots->m_listNode[2]->sprite()->name, "DotNow") << "the next level has the same price";
  EXPECT_FALSE(widget("UIShipUpgrade"));
  // The cannon already stands on the level of the ship, so a further step up opens the upgrade
  // panel instead of changing the cannon.
  press(kKeyUp);
  EXPECT_TRUE(widget("UIShipUpgrade")) << "the ship has no more levels yet";
  EXPECT_TRUE(sees("Upgrade/Ship/Up"));
  // The ship grows behind the open panel. Closing the panel must read its level again and lift the
  // cannon from 3 to 5, which is the top, so the arrow and the upgrade hint go.
  raise(5);
  press(kBack);
  EXPECT_EQ(fish().game_getShipLevel(), 5);
  EXPECT_FALSE(sees("Cannon/m_objectNext"));
  EXPECT_FALSE(sees("Upgrade/Ship/Up"));
  EXPECT_THAT(Journal::take(), ElementsAre("resumed"));
  // One coin less than a shot on level 5 costs: the cannon goes down just as far as he can pay, to
  // 4. Without coins it ends on 1 and not below.
  setCoins(fish().game_getBulletCoins() - 1);
  fish().lowerCannonToCoins();
  EXPECT_EQ(fish().game_getShipLevel(), 4);
  setCoins(0);
  fish().lowerCannonToCoins();
  EXPECT_EQ(fish().game_getShipLevel(), 1);
  raise(7);  // so many levels as the table had before an update
  // Show has to limit the stored 7 to the 5 levels that the table has, or the cannon would stand
  // on a level without a row.
  fish().Show();
  EXPECT_EQ(fish().game_getShipLevel(), 5);
}

TEST_F(GameRunFishUITest, WhoStillShootsBuysNoCannon) {
  closeIntroduction();
  setCoins(10'000);
  press(kConfirm);
  press(kKeyUp);
  ASSERT_TRUE(widget("UIShipUpgrade"));
  // Confirm is also the key for shooting, so right after the panel has opened it buys nothing. A
  // second later the same key pays.
  press(kConfirm);
  EXPECT_EQ(coins(), 10'000);
  stepFor(1);
  press(kConfirm);
  EXPECT_LT(coins(), 10'000);
}

// Another ship, and the same one with fewer levels.
TEST_F(GameRunFishUITest, AnUpdateOfTheShipsLeavesACannonThatShoots) {
  // The cannon starts on 5, a level that neither of the two tables below has: one ends at 2, the
  // other at 1.
  raise(5);
  fish().Show();
  for (const char* ship :
       {R"(itemID="1300" index="1" minLevel="1" maxLevel="2" propertyInfo="201,202,211,212,221,222,231,232")",
        R"(itemID="1302" index="3" minLevel="1" maxLevel="1" propertyInfo="201,211,221,231")"}) {
    SCOPED_TRACE(ship);
    // The new table has a single ship, so all other rows are gone after the reload while the UI is
    // still open.
    Files::write(PathConfig::getFilePath(ConfigType::XML, "ShipAttr"),
                 fmt::format("<ArrayOfShipConfig><ShipConfig {}/></ArrayOfShipConfig>", ship));
    FileUtil::ReloadConfig("ShipAttr");
    // The first pass keeps the open UI with the cannon from before the reload, the second shows it
    // again. Both must end with a cannon that can shoot.
    for (bool isAnew : {false, true}) {
      if (isAnew) fish().Show();
      ItemManager::instance->UpgradeItemTo(ItemID::Role1, isAnew ? 3 : 2);  // counts the bonuses anew
      setCoins(100);
      // Up, down and lowering each look for a neighbouring level, so a level left over from the
      // old table would show itself here.
      press(kKeyUp);
      press(kKeyDown);
      fish().lowerCannonToCoins();
      EXPECT_TRUE(fish().game_isEnableShoot());
      EXPECT_LT(coins(), 100);
      EXPECT_GT(fish().game_getBulletNumber(), 0);
      EXPECT_GT(fish().game_getBulletInterval(), 0);
      // A step up from the top level may have opened this panel; left open, it would get the keys
      // of the next pass.
      if (widget("UIShipUpgrade")) press(kBack);
    }
  }
}

TEST_F(GameRunFishUITest, AFishIsCaughtAsLikelyAsItsTableSays) {
  EXPECT_TRUE(fish().game_catchFish(1, 600, 300, 5, 3, true));
  EXPECT_FALSE(fish().game_catchFish(2, 600, 300, 5, 3, true));
  EXPECT_TRUE(fish().game_catchFish(0, 600, 300, 5, 2, true)) << "a coin, and no fish";
  EXPECT_FALSE(fish().game_catchFish(99, 600, 300, 5, 2, true)) << "nobody knows this kind";
  EXPECT_EQ(FishManager::instance->countOfFish(), 1);
  // The fifth argument is the number of coins: 3 from kind 1 and 2 from kind 0 make 5. The two
  // calls that fail must send none, and inactive children are not counted.
  int flying = 0;
  for (const Ref<Object>& child : widget(path("m_fishUI/m_transformParent"))->children())
    flying += child->isActive() && child->name().starts_with("m_objectCoins");
  EXPECT_EQ(flying, 5);
}

TEST_F(GameRunFishUITest, WhoHasCaughtNothingHasNoCatchToLookAt) {
  closeIntroduction();
  GameOverUI::Show();
  stepFor(1);
  tap("GameOverPanel/Plate/m_fishUI/Catch");
  EXPECT_FALSE(widget("UIFishReward"));
}

TEST_F(GameRunFishUITest, TheCoinsOfAContestPayForAStrongerShipAlsoAtItsEnd) {
  constexpr int kShip = ShipConfig::kFree + 1;
  ItemManager::instance->AddItem(kShip, 1);
  ItemManager::instance->UpgradeItemTo(kShip, 1);
  // Ship_ID counts from kFree, so 1 means the item kFree + 1. Without this line he would sail the
  // free ship, which the fixture has raised to 3.
  GameDataManager::setVal(G_DataType::Ship_ID, 1);
  closeIntroduction();
  setCoins(5000);
  GameOverUI::Show();
  stepFor(1);
  tap("GameOverPanel/Plate/m_fishUI/Stronger");
  stepFor(1);
  tap("UIShipUpgrade/Plate/m_buttonUpgrade");
  EXPECT_LT(coins(), 5000);
  EXPECT_EQ(ItemManager::instance->GetItem(kShip)->Level(), 2) << "the one that he has sailed with";
  // The result panel was open before the purchase, so it has to write its number anew once the
  // coins are spent.
  EXPECT_EQ(GameOverUI::instance->m_fishUI->m_textCoin->text(), std::to_string(coins()));
}

TEST_F(GameRunFishUITest, AMissIsForgottenAlsoWhileTheHudIsHidden) {
  Ref<Object> words = fish().m_transformParent;
  std::size_t before = words->children().size();
  fish().ShowMiss({600, 300, 5});
  GameRunUI::Hide();
  // This one appears after the HUD was hidden, so its removal after two seconds may not depend on
  // an active HUD.
  fish().ShowMiss({600, 300, 5});
  EXPECT_EQ(words->children().size(), before + 2);
  stepFor(2);
  EXPECT_EQ(words->children().size(), before);
}

TEST_F(GameRunFishUITest, WhoHasNoCoinsCanBuySomeOnce) {
  setCoins(0);
  fish().ShowBuyCoins();
  ASSERT_TRUE(widget(PaymentQuestion::Name));
  EXPECT_FALSE(widget(path("m_objectPause")));
  int own = count(ItemID::Coin);
  payBy("支付");
  step();
  // The contest ends up with the 10000 bought and the coins that lay in the purse before, and the
  // purse is left at 0.
  EXPECT_EQ(coins(), own + 10000) << "all that he has comes along";
  EXPECT_EQ(count(ItemID::Coin), 0);
  EXPECT_TRUE(widget(path("m_objectPause")));
  EXPECT_THAT(Journal::take(), ElementsAre("resumed"));
}

TEST_F(GameRunFishUITest, CoinsThatArePaidAfterTheContestStayInThePurse) {
  setCoins(0);
  int own = count(ItemID::Coin);
  fish().ShowBuyCoins();
  agreeToPay();
  // The contest ends between his consent and the payment. The coins must then go to the purse, as
  // no contest is left to spend them in.
  GameRunUI::Hide();
  choose("支付");
  step();
  EXPECT_EQ(count(ItemID::Coin), own + 10000);
  EXPECT_EQ(coins(), 0);
}

TEST_F(GameRunFishUITest, MoreTimeCostsMoreEachTimeAndEndsWithoutAnAnswer) {
  // Static because the listener below is a plain function pointer and can capture nothing; it is
  // set to 0 separately, as a static keeps its value if the test runs again.
  static int answers;
  answers = 0;
  GameEventDispatcher::addListener<GameContinueFish>(+[](const GameContinueFish& answer) {
    // Each answer adds a digit, 1 for going on and 2 for stopping: two purchases make 11, and the
    // refusal after them makes 112.
    answers = answers * 10 + (answer.isContinue ? 1 : 2);
  });
  closeIntroduction();
  // Enough for exactly two purchases: the first costs 20 and leaves 40, the second costs 40 and
  // leaves 0.
  setCoins(60);
  for (int left : {40, 0}) {
    GameFishContinueUI::Show(0);
    EXPECT_FALSE(widget(path("m_objectPause")));
    step();
    press(kConfirm);
    EXPECT_GT(coins(), left) << "that was a shot which came too late";
    stepFor(1);
    press(kConfirm);
    EXPECT_EQ(coins(), left);
    EXPECT_TRUE(widget(path("m_objectPause")));
  }
  EXPECT_EQ(answers, 11);
  GameFishContinueUI::Show(0);
  // Still open after 9.5 seconds and gone after 10.5: when the time runs out, the panel closes
  // itself and reports a refusal.
  stepFor(9.5f);
  EXPECT_TRUE(widget("GameFishContinueUI"));
  stepFor(1);
  EXPECT_FALSE(widget("GameFishContinueUI"));
  EXPECT_EQ(answers, 112);
  DataController::instance->initGameData();
  EXPECT_EQ(*GameFishContinueUI::s_time, 0);
}

TEST_F(GameRunFishUITest, CoinsForMoreTimeAreOfferedNoLongerThanTheTime) {
  closeIntroduction();
  setCoins(0);
  GameFishContinueUI::Show(0);
  // Just over the second in which the panel takes no purchase. With 0 coins, Continue leads to the
  // payment question.
  stepFor(1.1f);
  tap("GameFishContinueUI/Plate/Continue");
  EXPECT_TRUE(widget(PaymentQuestion::Name));
  // 1.1 and 9.5 seconds make 10.6, more than the panel stays open. It must take the question with
  // it, or he could pay for time that is no longer offered.
  stepFor(9.5f);
  EXPECT_FALSE(widget("GameFishContinueUI"));
  EXPECT_FALSE(widget(PaymentQuestion::Name));
}

TEST_F(GameRunFishUITest, TheLastTenSecondsAreSeen) {
  // The seconds are cut and not rounded, so 10.6 reads as 10, and the warning is not there yet. It
  // is seen at 9.9 and gone again at 0.
  fish().ShowTime(10.6f);
  EXPECT_EQ(text(path("m_fishUI/m_objectEndless/Time")), "10秒");
  EXPECT_FALSE(sees("m_objectDrop"));
  fish().ShowTime(9.9f);
  EXPECT_TRUE(sees("m_objectDrop"));
  fish().ShowTime(0);
  EXPECT_FALSE(sees("m_objectDrop"));
}

}  // namespace
