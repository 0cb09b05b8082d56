/*
 * Drives the level map through the whole game, as a player would with remote keys and taps, and
 * checks what stands on the screen. The helpers set the number of levels won, reopen the map so
 * that it shows this progress, and move the wall clock. The tests follow the way from the menu
 * into a level and back, the marks on the levels, the focus along the road, and the two boxes that
 * close for a time. Progress and clock have to be set before the map is opened or the timers run,
 * as the checks compare exact texts.
 */
#include "ui/levelmode/map/LevelMapUI.h"

#include "engine/base/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "services/server/ServerData.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/map/MapItemUI.h"
#include "ui/levelmode/map/SpecialCustomsOpen.h"
#include "ui/levelmode/map/UIBoxView.h"
#include "ui/menu/UIMain.h"
#include "ui/shell/remote/IptvManager.h"

namespace {

constexpr const char* kLand = "LevelMapUISnow/m_scrollMap/Land/";

struct LevelMapUITest : FlowTest {
  LevelMapUITest() { atNoon(); }

  static void atNoon() { Clock::setWallTicks(Date(2024, 3, 7, 12).ticks()); }

  // Adds the difference to what the player has, so the count ends at the given level whatever it
  // was before.
  static void win(int level) {
    ItemManager::instance->AddItem(ItemID::GameLevel, level - count(ItemID::GameLevel));
  }
  // Joins the names of the pages found on the screen. Two pages open together give a longer name
  // that equals neither, and no page gives an empty string.
  static std::string shownPage() {
    std::string shown;
    for (const MapInfo& page : UIMapManager::instance->maps)
      if (widget(page.Name)) shown += page.Name;
    return shown;
  }
  static std::string sprite(const Ref<Image>& image) { return image->sprite()->name; }
  // Under which widget the hand points to something.
  static std::string beckoning() {
    const Ref<Object>& hand = LevelMapUI::instance->m_objecetFinger;
    return hand->isActive() ? hand->getAbove<Control>()->object().name() : "";
  }
  // Hides the page first, so that an open map is shown anew with the progress set since.
  static void openMap() {
    LevelMapUI::Hide();
    step();
    UIMapManager::instance->ShowMap();
    step(3);
  }
  // Timers look at the clock once a second.
  static void pass(int seconds) {
    Clock::setWallTicks(Date::now().plusSeconds(seconds).ticks());
    stepFor(1.1f);
  }
};

TEST_F(LevelMapUITest, ThreePressesLeadFromTheMenuIntoTheNextLevelAndOneBackToTheMap) {
  (*ServerData::Dynamicparams)["GeneralControl"] = "1";
  (*ServerData::Dynamicparams)["isBackMap"] = "0";
  (*ServerData::Dynamicparams)["isPrepareShow"] = "-1";
  // The first page holds levels 1 to 6. With 0 or 4 won the next level is 1 or 5, on the snow
  // page; with 6 or 11 won it is 7 or 12, on the aurora page.
  for (int won : {0, 4, 6, 11}) {
    win(won);
    UIMain::Show(true, true, 0, true);
    for (int i = 0; i < 3; ++i) {
      // Half a second or so of frames lets the screen opened by the last press settle before the
      // next one.
      step(30);
      press(kConfirm);
    }
    EXPECT_TRUE(facade().isChanging()) << won;
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Game_Level), won + 1);
    while (facade().isChanging()) step();
    EXPECT_EQ(shownPage(), "") << "the map stays behind";
    ModelLevelInterface& levelMode = **ModelLevelUIController::ModelLevelImpl;
    levelMode.OnGameOver(levelMode.IsBackMap());
    while (facade().isChanging()) step();
    EXPECT_EQ(shownPage(), won < 6 ? "LevelMapUISnow" : "LevelMapUIAurora");
    press(kBack);
    EXPECT_EQ(shownPage(), "");
    EXPECT_TRUE(widget(UIMain::Name));
  }
}

TEST_F(LevelMapUITest, EachLevelShowsHowFarThePlayerIs) {
  win(3);
  ModelLevelManager::instance->getModelLevelMessage(2)->setStar(2);
  openMap();
  // Three levels are won, so the fourth is next and the last two are closed. The lock starts after
  // index 3, since the next level can already be played.
  constexpr const char* kIcons[] = {
      "LevelWon", "LevelWon", "LevelWon", "LevelNext", "LevelClosed", "LevelClosed"};
  for (int i = 0; i < 6; ++i) {
    MapItemUI& level = *LevelMapUI::instance->m_listMapButton[i];
    EXPECT_EQ(sprite(level.m_imageLevelType), kIcons[i]);
    EXPECT_EQ(level.m_lockImage->object().isActive(), i > 3);
    EXPECT_EQ(level.m_textLevel->text(), std::to_string(i + 1));
  }
  EXPECT_EQ(beckoning(), "Place4");
  EXPECT_TRUE(widget(std::string(kLand) + "Levels/Place2/m_star"));
  EXPECT_FALSE(widget(std::string(kLand) + "Levels/Place4/m_star"));
  LevelMapUI& page = *LevelMapUI::instance;
  // The guide object is put in by hand and the set-up run again, because the test needs a page
  // that has a guide to show.
  page.m_guid = Object::create("guide", page.object());
  page.initGuid();
  EXPECT_TRUE(page.m_isGuid()) << "at once, since there is nothing to say before it";

  // With the last level won too, the hand has no level left to point to.
  win(ModelLevelManager::instance->getLevelCount());
  openMap();
  EXPECT_EQ(beckoning(), "") << "nothing comes next";
  EXPECT_FALSE(LevelMapUI::instance->m_objectStars->isActive());
}

TEST_F(LevelMapUITest, TheKeysFollowTheRoadAndTurnThePage) {
  openMap();
  auto focus = [] { return IptvManager::Instance->focused()->object().name(); };
  // The focus is checked before the key is pressed, so the sixth press leaves Place6 for the
  // control that turns the page, and confirm then uses it.
  for (int i = 1; i <= 6; ++i) {
    EXPECT_EQ(focus(), "Place" + std::to_string(i));
    press(kKeyRight);
    step(20);
  }
  press(kConfirm);
  EXPECT_EQ(shownPage(), "LevelMapUIAurora");
  EXPECT_EQ(focus(), "Place1");
  press(kKeyLeft);
  press(kConfirm);
  EXPECT_EQ(shownPage(), "LevelMapUISnow");
  // From the first page, going back wraps round to the last, and going forward from there wraps to
  // the first again.
  UIMapManager::instance->ShowPre();
  EXPECT_EQ(shownPage(), UIMapManager::instance->maps.back().Name)
      << "before the first page comes the last one";
  UIMapManager::instance->ShowNext();
  EXPECT_EQ(shownPage(), "LevelMapUISnow");
}

TEST_F(LevelMapUITest, ABoxOpensOnceClosesForItsTimeAndOpensAgainAlsoAfterAKill) {
  std::string box = std::string(kLand) + "BossBox";
  // Taps the box and notes whether the level panel came. An opened panel is closed again, so the
  // map is in front for the next tap.
  auto isOpen = [&] {
    tap(box);
    bool isOpen = widget("ModelLevelShowPanel") != nullptr;
    if (isOpen) press(kBack);
    step(30);
    return isOpen;
  };
  win(4);
  openMap();
  EXPECT_EQ(text(box + "/m_labTip"), "第 5 关后开启");
  EXPECT_FALSE(isOpen());
  win(5);
  openMap();
  EXPECT_EQ(beckoning(), "BossBox");
  EXPECT_EQ(IptvManager::Instance->focused()->object().name(), "BossBox")
      << "confirm does what the hand shows";
  EXPECT_TRUE(isOpen());
  EXPECT_TRUE(isOpen()) << "looking does not close it";
  Disk disk(player.path());
  // Starting the boss level is what closes the box; opening and leaving its panel before did not.
  tap(box);
  step(30);
  press(kConfirm);
  EXPECT_EQ(ModelLevelManager::instance->CurLevelID, 502);
  EXPECT_TRUE(facade().isChanging());

  startAgain(disk, Disk::After::Kill);
  atNoon();
  openMap();
  // While the box is closed the hand passes it over and points to the next level, 6, as five are
  // won.
  EXPECT_EQ(beckoning(), "Place6");
  // The box stays closed for 30 minutes, so shortly after the start the text begins with 29. The
  // 1801 seconds passed below are one more than the 1800 it needs.
  EXPECT_EQ(text(box + "/m_textTime").substr(0, 2), "29");
  EXPECT_FALSE(isOpen());
  // A clock set back by a day must not add that day to the wait.
  pass(-86400);  // the clock is set back while he looks
  EXPECT_EQ(text(box + "/m_textTime").substr(0, 2), "29");
  pass(1801);
  EXPECT_TRUE(isOpen());
}

TEST_F(LevelMapUITest, TheCoinBoxGivesItsCoinsOnceUntilItIsFullAgain) {
  openMap();
  std::string box = std::string(kLand) + "CoinBox";
  UIBoxView& coins = *widget(box)->get<UIBoxView>();
  const int filling = int(coins.c_minuteMax * 60);
  int before = count(ItemID::Coin);
  // One tap takes one unit of energy and gives between m_minCoin and m_maxCoin, so the sum lies
  // between these limits times c_energyMax.
  for (int i = 0; i < coins.c_energyMax; ++i) tap(box);
  int given = count(ItemID::Coin) - before;
  EXPECT_GE(given, coins.c_energyMax * coins.m_minCoin);
  EXPECT_LE(given, coins.c_energyMax * coins.m_maxCoin);
  EXPECT_FALSE(widget(box + "/m_Obj"));
  EXPECT_LT(given, 80) << "a level always brings more";

  auto isOffered = [] { return UIManager::instance->GetTopPanel()->name().starts_with("UIPackage"); };
  // An empty box gives nothing. What the tap does instead depends on the server: a package is
  // offered once both parameters are set to 1.
  tap(box);
  EXPECT_FALSE(isOffered());
  (*ServerData::Dynamicparams)["GeneralControl"] = "1";
  (*ServerData::Dynamicparams)["MapCollection_Open"] = "1";
  tap(box);
  EXPECT_TRUE(isOffered());

  Disk disk(player.path());
  startAgain(disk, Disk::After::Kill);
  atNoon();
  openMap();
  tap(box);
  EXPECT_EQ(count(ItemID::Coin), before + given);
  // After a day back, the clock is still far behind the moment the box was emptied. It must fill
  // in its usual time from here, with 30 seconds to spare.
  pass(-86400);
  pass(filling + 30);
  EXPECT_TRUE(widget(box + "/m_Obj"));
  tap(box);
  EXPECT_GT(count(ItemID::Coin), before + given);
}

}  // namespace
