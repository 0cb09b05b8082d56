/*
 * Walks through the activity map, its introduction panel and the contests and runs behind them,
 * pressing widgets by their path and comparing item counts before and after. A contest takes a
 * free play of the day first, then diamonds, and nothing from a VIP; the fee is used up when the
 * contest begins, not when the button is pressed. Clock, server parameters and payment results are
 * set by hand, so limits per day, waits and purchases can be played through in one go. The
 * remaining tests look at the banner, the ship with its gifts and offers, and the movement on the
 * map.
 */
#include "ui/events/activity/UIActivity.h"

#include "engine/base/Clock.h"
#include "engine/render/Texture.h"
#include "engine/ui/Image.h"
#include "services/prices/PayConfigManager.h"
#include "services/server/ServerData.h"
#include "tests/support/HttpServer.h"
#include "tests/ui/events/wheel/WheelTest.h"
#include "ui/events/activity/UIActivityIntroduction.h"
#include "ui/events/activity/UIBroadCast.h"
#include "ui/gear/ships/ButtonShipUI.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/levelmode/rank/UIRank.h"

namespace {

constexpr const char* kBegin = "UIActivityIntroduction/Plate/Start";
constexpr const char* kVipBegin = "UIActivityIntroduction/Plate/VIP";
constexpr const char* kFreePlays = "UIActivityIntroduction/Plate/Free";

struct UIActivityTest : WheelTest {
  static GameModel mode() { return GameDataManager::GetCurrentGameMode(); }
  // Into the contest and back, with all coins.
  static void play(const char* button, bool isLongEnough = true) {
    tap(button);
    // The scene changes over several frames, and the new one must be up before the ship's coins
    // are used.
    step(20);
    // This call uses up the fee or the free play. Leaving it out acts out a player who quits
    // before the contest has begun.
    if (isLongEnough) ShipManager::instance->UseStartCoins();  // the contest begins
    ShipManager::instance->UseLastCoins();
    facade().GotoMenuScene(WQUIInterface::kActivities);
    step(20);
  }
  static void openContest() {
    UIActivity::instance->OnClickFish();
    step();
  }
};

TEST_F(UIActivityTest, SomeContestsADayAreFreeThenTheyCostDiamondsButNotForAVip) {
  // An hour before midnight, so that the last part of the test reaches the next day after only 70
  // minutes. The count follows the calendar, not a span of 24 hours.
  Clock::setWallTicks(Date(2026, 5, 1, 23, 0, 0).ticks());
  UIActivity::Show();
  step();
  int diamonds = count(ItemID::Diamond), coins = count(ItemID::Coin);
  for (int left = 5; left > 0; --left) {
    openContest();
    EXPECT_THAT(text(kFreePlays), testing::HasSubstr(fmt::format("{}/5", left)));
    // While free plays are left, the button for VIPs is not shown.
    EXPECT_FALSE(widget(kVipBegin));
    play(kBegin);
    EXPECT_TRUE(widget("UIActivity"));
    EXPECT_EQ(mode(), GameModel::多人模式);
  }
  EXPECT_EQ(count(ItemID::Diamond), diamonds);
  PayConfigManager::instance->getPayConfig(100)->priceInMoney = 6;  // an update lets players choose
  openContest();
  // Once the five are used, the text is empty and the price appears on the button.
  EXPECT_EQ(text(kFreePlays), "");
  EXPECT_TRUE(widget(std::string(kBegin) + "/m_objectPay"));
  play(kBegin);
  EXPECT_EQ(count(ItemID::Diamond), diamonds - 20);

  openContest();
  tap(kVipBegin);
  EXPECT_TRUE(widget("UIActivityIntroduction")) << "he is asked to become one";
  give(ItemID::VIP, 1);
  // The panels are closed and opened again after he has become a VIP. From then on the contest
  // costs no diamonds.
  UIManager::instance->HidePanels();
  UIActivity::Show();
  openContest();
  play(kVipBegin);
  EXPECT_EQ(count(ItemID::Diamond), diamonds - 20);
  EXPECT_EQ(count(ItemID::Coin), coins);

  Clock::setWallTicks(Date(2026, 5, 2, 0, 10, 0).ticks());
  openContest();
  EXPECT_THAT(text(kFreePlays), testing::HasSubstr("5/5")) << "another day";
}

TEST_F(UIActivityTest, APaidContestThatNeverBeganIsStillPaid) {
  UIActivity::Show();
  step();
  openContest();
  // He leaves before the contest has begun, so the count still says 5/5.
  play(kBegin, false);
  openContest();
  EXPECT_THAT(text(kFreePlays), testing::HasSubstr("5/5"));
  for (int left = 5; left > 0; --left) {
    play(kBegin);
    openContest();
  }
  int diamonds = count(ItemID::Diamond);
  // The first pass pays 20 diamonds and never begins. The second and third use that same payment,
  // so the total stays 20 below the start in all of them. The text is filled while a payment is
  // left over and empty after the third pass, which begins the contest.
  for (bool isLongEnough : {false, false, true}) {
    play(kBegin, isLongEnough);
    EXPECT_EQ(count(ItemID::Diamond), diamonds - 20);
    openContest();
    EXPECT_EQ(text(kFreePlays).empty(), isLongEnough);
  }
}

TEST_F(UIActivityTest, AContestWithABannerShowsItInPlaceOfTheWords) {
  constexpr const char *kBanner = "UIActivityIntroduction/Plate/Rank/Contest",
                       *kWords = "UIActivityIntroduction/Plate/Rank/Words";
  // Needs an enabled graphic as well, since the object may be there with its picture switched off.
  auto isSeen = [](const char* path) { return widget(path) && widget(path)->get<Graphic>()->isEnabled(); };
  UIActivity::Show();
  step();
  openContest();
  EXPECT_FALSE(isSeen(kBanner));
  EXPECT_TRUE(isSeen(kWords));
  HttpServer server;
  server.answer("/banner", Texture::makeEmpty(720, 240)->encodePng());
  // The doubled braces are those of the JSON text, escaped for fmt, which fills in the address of
  // the local server.
  DeviceMessages::send(
      "TavrinManager", "onGotCompetitionData",
      fmt::format(R"({{"status": 1, "data": {{"time": 90, "banner": "{}/banner"}}}})", server.address()));
  // The picture comes over HTTP some frames later, so the test waits for it before it opens the
  // panel anew.
  EXPECT_TRUE(stepUntil([] { return UIRank::getBackground() != nullptr; }));
  UIManager::instance->HidePanels();
  UIActivity::Show();
  step();
  openContest();
  EXPECT_TRUE(isSeen(kBanner));
  EXPECT_FALSE(isSeen(kWords));
  Rectangle& banner = *widget(kBanner)->get<Rectangle>();
  // The picture is 720 by 240, but it has to keep to the size of its parent.
  EXPECT_EQ(banner.size(), banner.object().parent()->get<Rectangle>()->size()) << "it would cover an offer";

  UIManager::instance->ShowPanel(UIRank::Name);  // asks which contest is on now
  EXPECT_TRUE(stepUntil([] { return !UIRank::getBackground(); })) << "that one has no banner";
}

TEST_F(UIActivityTest, WhoeverLacksDiamondsBuysThemAndPlaysAtOnce) {
  // No free plays, so the start button asks for diamonds at once. The next lines leave him with
  // none.
  ServerData::Dynamicparams->insert_or_assign("play_fish_count", "0");
  PayConfigManager::instance->getPayConfig(100)->priceInMoney = 6;  // buys him diamonds, too
  UIActivity::Show();
  ItemManager::instance->UseItem(ItemID::Diamond, count(ItemID::Diamond));
  openContest();
  UIActivityIntroduction::instance->OnClickStartGame();
  agreeToPay();
  EXPECT_TRUE(widget("UIActivityIntroduction"));
  // A result of -9 ends the purchase without diamonds: the panel stays open and he can try again.
  DeviceMessages::send("JavaInterface", "handleResult", "-9");
  step();
  EXPECT_TRUE(widget("UIActivityIntroduction"));
  EXPECT_EQ(count(ItemID::Diamond), 0);
  UIActivityIntroduction::instance->OnClickStartGame();
  agreeToPay();
  // A result of 1 delivers the diamonds and starts the contest without another press, as the scene
  // shows.
  DeviceMessages::send("JavaInterface", "handleResult", "1");
  step(20);
  EXPECT_EQ(Scene::name(), "Run");
  // 70 were bought and 20 paid for the contest.
  EXPECT_EQ(count(ItemID::Diamond), 70 - 20);
}

TEST_F(UIActivityTest, TwoQuickPressesPayForNoContest) {
  ServerData::Dynamicparams->insert_or_assign("play_fish_count", "0");
  UIActivity::Show();
  stepFor(0.5f);
  int diamonds = count(ItemID::Diamond);
  // The first press opens the introduction and the second closes it again, so a hasty double press
  // spends nothing.
  press(kConfirm);
  EXPECT_TRUE(widget(kBegin));
  press(kConfirm);
  EXPECT_FALSE(widget("UIActivityIntroduction"));
  EXPECT_EQ(mode(), GameModel::多人模式);
  // For a VIP the same two presses do start the contest, which costs him nothing, so the diamonds
  // are unchanged at the end.
  give(ItemID::VIP, 1);
  press(kConfirm);
  press(kConfirm);
  step(20);
  EXPECT_EQ(mode(), GameModel::捕鱼模式);
  EXPECT_EQ(count(ItemID::Diamond), diamonds);
}

TEST_F(UIActivityTest, EachRunHasItsLevelAndItsMode) {
  struct {
    void (UIActivity::*choose)();
    int level;
    GameModel mode;
  } cases[] = {{&UIActivity::OnClickShoot, 502, GameModel::射击模式},
               {&UIActivity::OnClickRun, 501, GameModel::竞技场模式}};
  // The choice is a pointer to a member function, so one loop can press either booth of the map.
  for (auto [choose, level, wanted] : cases) {
    SCOPED_TRACE(level);
    UIActivity::Show();
    (*UIActivity::instance.*choose)();
    step();
    if (level == 502) {
      // The boss level looks locked and a tap leaves the panel open.
      EXPECT_EQ(widget(kBegin)->get<Image>()->shown()->name, "ButtonGrey");
      tap(kBegin);
      EXPECT_TRUE(widget("UIActivityIntroduction")) << "bosses come after the third level";
      // Given while the panel is open, so the button has to check the level when it is pressed and
      // not just when it was shown.
      give(ItemID::GameLevel, 3);
    }
    tap(kBegin);
    step(20);
    EXPECT_EQ(ModelLevelManager::instance->CurLevelID, level);
    EXPECT_EQ(mode(), wanted);
    facade().GotoMenuScene(WQUIInterface::kActivities);
    step(20);
    EXPECT_TRUE(widget("UIActivity"));
  }
}

TEST_F(UIActivityTest, AShipBringsCoinsFromTimeToTime) {
  constexpr const char* kShip = "UIActivity/Stage/Booths/Ship/Sailing/Button";
  UIActivity::Show();
  stepFor(1.1f);
  int coins = count(ItemID::Coin);
  ItemManager::instance->UpgradeItemTo(ItemID::Role1, 5);
  for (int i = 0; i < 9; ++i) tap(kShip);  // nothing is offered to whoever has it all
  EXPECT_EQ(count(ItemID::Coin), coins);
  // Between two and three minutes of waiting are left, so none of the nine taps brought anything.
  EXPECT_TRUE(text(std::string(kShip) + "/Time").starts_with("02:"));
  press(kBack);
  // The map is closed while these 150 seconds pass, so the wait has to run by the clock and not by
  // the frames of the panel.
  Clock::setWallTicks(Date::now().plusSeconds(150).ticks());
  UIActivity::Show();
  EXPECT_EQ(text(std::string(kShip) + "/Time"), "") << "the wait from before is over";
  tap(kShip);
  EXPECT_EQ(count(ItemID::Coin), coins + 100);
}

TEST_F(UIActivityTest, WhoeverPressesTheShipOnceMoreBuysNoUpgrade) {
  UIActivity::Show();
  stepFor(0.5f);
  give(ItemID::Coin, 10'000);
  int coins = count(ItemID::Coin);
  // What the ship offers varies, so it is pressed until the upgrade comes up. The limit of 100
  // ends the loop if it never does, and the ASSERT then reports it.
  for (int i = 0; i < 100 && !widget("UpgradeInGame"); ++i)
    UIActivity::instance->object().getBelow<ButtonShipUI>()->onClickButton();
  ASSERT_TRUE(widget("UpgradeInGame"));
  // Confirm, pressed right after the offer has opened, closes it and leaves the coins alone.
  press(kConfirm);
  EXPECT_FALSE(widget("UpgradeInGame"));
  EXPECT_EQ(count(ItemID::Coin), coins);
}

TEST_F(UIActivityTest, OneBoothIsInMotionAndLinesPassByUntilThePlayerLeaves) {
  UIActivity::Show();
  const UIActivity& map = *UIActivity::instance;
  bool isLineSeen = false;
  // Watches for 30 seconds. No light at all is allowed at a given moment, two are not. The strip
  // comes and goes, so one sighting is remembered.
  for (int i = 0; i < 60; ++i) {
    int lit = 0;
    for (const auto& light : map.m_listObjectAniamtionHide) lit += light->isActiveSelf();
    EXPECT_LE(lit, 1);
    stepFor(0.5f);
    isLineSeen = isLineSeen || widget("UIBroadCast/Strip");
  }
  EXPECT_TRUE(isLineSeen);
  // Leaving the map must also take down the passing lines and bring back the main panel.
  press(kBack);
  EXPECT_FALSE(widget("UIActivity"));
  EXPECT_FALSE(widget("UIBroadCast"));
  EXPECT_TRUE(widget("UIMain"));
  tap("UIMain/Activity");
  EXPECT_TRUE(widget("UIActivity"));
  EXPECT_FALSE(widget("UIMain"));
}

}  // namespace
