/*
 * Plays the wheel through its panel, by taps and by keys, and checks that what is seen agrees with
 * the rules and the manager behind it. The manager chooses the prize and the panel turns the wheel
 * for it, so most tests choose one, open the panel, let a spin run out and then compare stars,
 * coins and items. Prizes and stops are partly left to chance: tests either force the outcome
 * through the stars or repeat until chance can hardly explain the result.
 */
#include "ui/events/wheel/UIBigWheelMainPanel.h"

#include "services/payment/PaymentManager.h"
#include "services/server/ServerData.h"
#include "tests/ui/events/wheel/WheelTest.h"
#include "ui/events/draw/StarRow.h"
#include "ui/events/wheel/UIBigWheelRewardEffect.h"
#include "ui/menu/SelectModelUI.h"

namespace {

constexpr const char* kStart = "UIBigWheelMainPanel/Stage/Shaken/Plate/Start";
constexpr const char* kRefresh = "UIBigWheelMainPanel/Stage/Shaken/Plate/Refresh";

struct UIBigWheelMainPanelTest : WheelTest {
  static UIBigWheelMainPanel& panel() { return *UIBigWheelMainPanel::instance; }
  static bool isIdle() { return panel().bigWheelState == BigWheelState::Wheelstart; }
  // The hint about tickets does not come each time. If it is there it must be closed, or it would
  // catch the keys meant for the wheel.
  static void open(int prize) {
    manager().init(2, prize, 1);
    UIBigWheelMainPanel::Show();
    stepFor(0.6f);
    if (widget("UIBigWheelMainPanel/Tickets")) press(kConfirm);
  }
  // Changes the number that is kept, not the rules of a panel that is already open, so tests that
  // need the stars on the wheel call it before open().
  static void setStars(int stars) { BigWheelRules::starsOf(manager().config()->id) = stars; }
  // Most of the spin passes in one go, then single steps wait for the end. The limit of 200 lets a
  // wheel that does not stop fail the test instead of hanging it; the last two steps let the
  // picture follow.
  static void finishSpin() {
    stepFor(6);
    for (int i = 0; i < 200 && !isIdle(); ++i) step();
    step(2);
  }
  static int litStars() {
    int lit = 0;
    for (int i = 0; i < panel().rules().stars(); ++i) lit += panel().fivestarObj->won(i).isActiveSelf();
    return lit;
  }
  // The sector that stands below the pointer.
  static int sectorAtTop() {
    // The pointer is at the upper edge, so the sector wanted is the one whose picture stands
    // highest.
    int top = 0;
    for (int i = 0; i < int(panel().starsprite.size()); ++i)
      if (panel().starsprite[i]->object().position().y > panel().starsprite[top]->object().position().y)
        top = i;
    return top;
  }
};

TEST_F(UIBigWheelMainPanelTest, AFingerOpensSpinsAndClosesIt) {
  SelectModelUI::Show();
  step(2);
  tap("SelectModelUI/Wheel");
  ASSERT_TRUE(widget("UIBigWheelMainPanel"));
  EXPECT_EQ(manager().curCompetition_version, 2);
  stepFor(0.6f);
  tap("UIBigWheelMainPanel/Tickets/Plate/OK");
  tap(kStart);
  EXPECT_FALSE(widget(kStart));
  tap("UIBigWheelMainPanel/Back");
  EXPECT_TRUE(widget("UIBigWheelMainPanel")) << "it has not stopped yet";
  finishSpin();
  EXPECT_TRUE(widget(kStart));
  int stars = panel().rules().level();
  EXPECT_EQ(litStars(), stars);
  // The game began without stars, so the step below the pointer is also the number he now has,
  // except that a step back leaves him at 0.
  EXPECT_EQ(std::max(panel().rules().step(sectorAtTop()), 0), stars);
  // The offer to buy a star may come up after a spin and would catch the tap on the way out.
  if (widget("UIBigWheelMainPanel/BuyStar")) press(kBack);
  tap("UIBigWheelMainPanel/Back");
  EXPECT_FALSE(UIManager::instance->GetPanel("UIBigWheelMainPanel"));
  EXPECT_THAT(logged(), testing::IsEmpty());
}

TEST_F(UIBigWheelMainPanelTest, ByRemoteControlOneKeySpinsAgainAndAgain) {
  // Without this an offer might come between two spins and take the key press.
  ServerData::Dynamicparams->insert_or_assign("buyStarChance", "0");
  open(kOnce);
  for (int spin = 0; spin < 4; ++spin) {
    // The price is read before the press, because the press pays it and the next price may be
    // another.
    int coins = count(ItemID::Coin), price = panel().rules().cost().count;
    EXPECT_EQ(price == 0, spin == 0);
    press(kConfirm);
    EXPECT_FALSE(isIdle()) << spin;
    EXPECT_EQ(count(ItemID::Coin), coins - price);
    finishSpin();
    stepFor(0.5f);
    // Chance may bring the prize early; its window then takes the keys, and the test has seen
    // enough.
    if (widget("UIBigWheelMainPanel/BigWin")) return;
  }
}

TEST_F(UIBigWheelMainPanelTest, TheLastStarWinsAndTheLadderBeginsAgain) {
  // setStars() writes to the wheel that the manager has chosen, so the wheel is chosen first, and
  // the panel is opened last to read the two stars.
  manager().init(2, kSeveral, 1);
  setStars(2);
  open(kSeveral);
  EXPECT_EQ(litStars(), 2);
  int owned = count(kSeveral);
  // No key follows: an idle panel must notice the item by itself and begin to turn.
  give(BigWheelRules::BigWheelId, 1);
  step(2);
  EXPECT_FALSE(isIdle()) << "stars that were bought play by themselves";
  finishSpin();
  EXPECT_TRUE(widget("UIBigWheelMainPanel/BigWin"));
  // The full row stays lit behind the window of the win and goes out when that is closed.
  EXPECT_EQ(litStars(), 3);
  EXPECT_EQ(count(kSeveral), owned + 1);
  press(kConfirm);
  EXPECT_FALSE(widget("UIBigWheelMainPanel/BigWin"));
  EXPECT_EQ(litStars(), 0);
}

TEST_F(UIBigWheelMainPanelTest, BoughtStarsWaitUntilAWheelIsIdle) {
  open(kSeveral);
  tap(kStart);
  panel().OnBuyStarOKClick();
  agreeToPay();
  // Reports the purchase as successful while the free spin is still turning, so the stars must
  // wait among the items.
  DeviceMessages::send("JavaInterface", "handleResult", "1");
  step();
  EXPECT_EQ(count(BigWheelRules::BigWheelId), 1);
  // Closing the panel cuts off the free spin but must not use up the bought stars.
  UIManager::instance->HidePanels();
  step();
  int before = BigWheelRules::starsOf(manager().config()->id);
  open(kSeveral);
  EXPECT_FALSE(isIdle());
  finishSpin();
  EXPECT_EQ(count(BigWheelRules::BigWheelId), 0);
  // The bought stars play first and add two; the free spin is still there afterwards.
  EXPECT_EQ(panel().rules().level(), before + 2);
  EXPECT_TRUE(panel().rules().cost().isFree) << "the spin that was cut off";
}

TEST_F(UIBigWheelMainPanelTest, AnotherPrizeIsPaidOnceAndOnlyWhenThereIsOne) {
  open(kSeveral);
  int coins = count(ItemID::Coin);
  tap(kRefresh);
  // The manager has the new prize at once, while the picture still shows the old one fading.
  EXPECT_NE(manager().config()->rewarditem_id(), kSeveral) << "also when he leaves before he sees it";
  EXPECT_EQ(panel().Effects->flashlight1->object().find("Light")->localScale().x, 0);
  tap(kRefresh);
  // The second tap on the button and the start both come during the change, so one payment is
  // taken and no spin begins.
  tap(kStart);
  EXPECT_EQ(count(ItemID::Coin), coins - panel().RefreshCostNum);
  stepFor(1);
  EXPECT_TRUE(isIdle());
  EXPECT_EQ(panel().RewardItem->alpha(), 1);

  // A prize that can be won once is no longer offered to someone who has it. Doing this to each
  // wheel leaves nothing to change to.
  for (const auto& wheel : manager().winnable(2)) wheel->ifsingle = "Y", give(wheel->rewarditem_id(), 1);
  stepFor(1);
  coins = count(ItemID::Coin);
  tap(kRefresh);
  EXPECT_EQ(count(ItemID::Coin), coins);
  EXPECT_EQ(widget(kRefresh)->get<Image>()->shown()->name, "ButtonGrey");
}

TEST_F(UIBigWheelMainPanelTest, NoOtherPrizeComesWhileItTurns) {
  open(kSeveral);
  tap(kStart);
  EXPECT_EQ(widget(kRefresh)->get<Image>()->shown()->name, "ButtonGrey");
  tap(kRefresh);
  EXPECT_EQ(manager().config()->rewarditem_id(), kSeveral);
}

TEST_F(UIBigWheelMainPanelTest, APrizeThatWasPaidForWaitsUntilItIsWon) {
  auto prize = [] { return manager().config()->rewarditem_id(); };
  auto waits = [&](int paid) {
    // One equal prize could be luck. Even with just two prizes to draw from evenly, twenty in a
    // row would happen about once in a million.
    for (int i = 0; i < 20; ++i) {
      manager().init(kVersion, 1, false);
      if (prize() != paid) return false;
    }
    return true;
  };
  give(ItemID::Coin, 10'000);
  open(kSeveral);
  for (int payment = 0; payment < 3; ++payment) {
    tap(kRefresh);
    int paid = prize();
    // He leaves at once, so the payment must count from the tap and not from the end of the
    // fading.
    tap("UIBigWheelMainPanel/Back");
    EXPECT_TRUE(waits(paid)) << "he left while the old one faded";
    Preferences::commit();
    // Memory is gone after this, so the prize can only come from what was saved.
    startAgain(Disk(player.path()), Disk::After::Kill);
    EXPECT_TRUE(waits(paid)) << "the game has ended";
    UIBigWheelMainPanel::Show();
    stepFor(0.6f);
    if (widget("UIBigWheelMainPanel/Tickets")) press(kConfirm);
    EXPECT_EQ(panel().rules().prize(), paid);
  }

  int paid = prize();
  manager().config()->ifsingle = "N";  // or nobody could win it again
  // One star is missing, so the bought ones are sure to win. The panel is closed and opened again
  // to read that.
  setStars(panel().rules().stars() - 1);
  UIManager::instance->HidePanels();
  open(paid);
  give(BigWheelRules::BigWheelId, 1);
  step(2);
  finishSpin();
  EXPECT_TRUE(widget("UIBigWheelMainPanel/BigWin"));
  // The win has ended the wait, and the choice is left to chance again.
  EXPECT_FALSE(waits(paid));
}

TEST_F(UIBigWheelMainPanelTest, AfterAFightEveryPrizeIsAsLargeAsItsOffer) {
  give(ItemID::Coin, 10'000);
  manager().init(int(GameModel::冒险模式), ItemID::Coin, 5000);
  UIBigWheelMainPanel::Show();
  stepFor(0.6f);
  if (widget("UIBigWheelMainPanel/Tickets")) press(kConfirm);
  std::map<int, int> prizes;
  // Thirty changes give chance enough room to bring both prizes that are checked below.
  for (int i = 0; i < 30; ++i) {
    tap(kRefresh);
    stepFor(1);
    prizes[panel().rules().prize()] = manager().RewardNums;
  }
  // A prize that did not come up would be read as 0 here, so the test also fails if one was not
  // offered.
  EXPECT_EQ(prizes[ItemID::Coin], 5000);
  EXPECT_EQ(prizes[ItemID::Diamond], 50);
}

TEST_F(UIBigWheelMainPanelTest, WhoeverHasStarsFindsThemWhenHeComesBack) {
  open(kOnce);
  // A wheel with stars on it is preferred over the others whenever the manager may choose.
  setStars(4);
  for (int i = 0; i < 20; ++i) {
    manager().init(2, 1, false);
    EXPECT_EQ(manager().config()->rewarditem_id(), kOnce);
  }
  for (int i = 0; i < 50; ++i) {
    int before = manager().config()->rewarditem_id();
    // A paid change must overrule that preference, or he could pay and keep the wheel he has.
    manager().change(before);
    EXPECT_NE(manager().config()->rewarditem_id(), before) << "he has paid for another one";
  }
}

TEST_F(UIBigWheelMainPanelTest, AWebPageThatAsksForAWheelLeavesTheOpenOneAlone) {
  open(kSeveral);
  for (int i = 0; i < 20; ++i) {
    SelectModelUI::ShowWheels();
    EXPECT_EQ(manager().config()->rewarditem_id(), kSeveral);
  }
}

TEST_F(UIBigWheelMainPanelTest, APrizeThatThePlayerHasGivesWayToAnother) {
  // He may own the prize before the panel opens or get it while the panel is already there, and
  // the panel must deal with both.
  for (bool comesLater : {false, true}) {
    SCOPED_TRACE(comesLater);
    if (!comesLater) give(kOnce, 1);
    open(kOnce);
    if (comesLater) give(kOnce, 1);
    stepFor(1);
    EXPECT_NE(manager().config()->rewarditem_id(), kOnce);
    EXPECT_TRUE(widget(kStart));
    EXPECT_FALSE(widget("UIBigWheelMainPanel/Stage/Shaken/Plate/HadThisItemLabel"));
    press(kConfirm);
    EXPECT_FALSE(isIdle());
    UIManager::instance->HidePanel(UIBigWheelMainPanel::Name, true);
    // Takes the prize away again, so that the second round starts without it.
    ItemManager::instance->UseItem(kOnce, 1);
  }
}

TEST_F(UIBigWheelMainPanelTest, ItShowsThePriceThatAPressCosts) {
  BigWheelRules::hintSeen(kVersion) = 1;
  open(kOnce);
  // The free spin has to go first, or the button would show no price.
  press(kConfirm);
  finishSpin();
  std::string prices;
  // The spin may have ended on different stars, so each price of this wheel is set to 77.
  for (int id : panel().rules().config().use_payconfigs)
    prices += fmt::format("<PayConfigItem id='{}' priceInCoin='77'/>", id);
  content.write("data/pay_config.xml", "<ArrayOfPayConfigItem>" + prices + "</ArrayOfPayConfigItem>");
  FileUtil::ReloadConfig("pay_config");
  // No step or new opening comes in between: the label must follow the table by itself.
  EXPECT_EQ(text(std::string(kStart) + "/daibi_num"), " x77");
}

TEST_F(UIBigWheelMainPanelTest, WhoeverWantsToSpinAgainIsNotAskedForMoney) {
  ServerData::Dynamicparams->insert_or_assign("buyStarChance", "100");
  give(ItemID::Coin, 10'000);
  open(kOnce);
  // An offer need not follow the first spin, so up to ten are tried.
  for (int spin = 0; spin < 10 && !widget("UIBigWheelMainPanel/BuyStar"); ++spin) {
    press(kConfirm);
    finishSpin();
  }
  ASSERT_TRUE(widget("UIBigWheelMainPanel/BuyStar"));
  // The key he uses for spinning must close the offer, not accept it.
  press(kConfirm);
  EXPECT_FALSE(widget("UIBigWheelMainPanel/BuyStar"));
  EXPECT_FALSE(widget("PaymentQuestion"));
}

TEST_F(UIBigWheelMainPanelTest, WithoutANetworkWinnersPassBy) {
  platform.isNetworkReachable = [] { return false; };
  open(kSeveral);
  bool isSeen = false;
  // Looks in each step, because the line with the winners may have passed by again before the end.
  for (int i = 0; i < 600; ++i, step()) isSeen = isSeen || widget("UIBigWheelMainPanel/Marquee");
  EXPECT_TRUE(isSeen);
}

}  // namespace
