/*
 * Exercises the behaviour that the gear screens share, mostly on the wing screen: prices and
 * presses, offers of packages, refreshing after a change of items, and the way back to the menu.
 * Each test sets up purse and items through ItemManager, opens panels through UIManager, then
 * reads labels and visibility by widget path. Several tests change items and read the screen
 * without a frame between, so a panel has to answer the change at once.
 */
#include "ui/gear/panels/GearPage.h"

#include "core/items/ItemManager.h"
#include "engine/device/StandInDevice.h"
#include "services/server/ServerData.h"
#include "tests/ui/gear/panels/NoStage.h"
#include "ui/figures/UIModelShow.h"
#include "ui/gear/hats/HatManager.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/wings/WarWingUI.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/menu/UIMain.h"
#include "ui/shop/packages/PackagePanels.h"
#include "ui/shop/vip/VIPManager.h"

namespace {

constexpr int kWings = 4000;
const std::string kInfo = "WarWingUI/Info/", kCard = kInfo + "m_propertyInterface/";

struct GearPageTest : FlowTest {
  GearPageTest() { facade().SetUIInterface(std::make_shared<NoStage>()); }
  // The menu comes first, so that the wing screen has an opener to return to.
  void open() {
    UIMain::Show(true, true, 0, true);
    WarWingUI::Show();
    step();
  }
  static void give(int item, int count) { ItemManager::instance->AddItem(item, count); }
  static std::string price(const std::string& button) {
    return text(kInfo + button + "/m_objectPay/m_labelPay");
  }
};

TEST_F(GearPageTest, EachButtonShowsWhatItsPressPays) {
  give(ItemID::Coin, 10000);
  give(ItemID::Diamond, 1000);
  open();
  // The order matters: each press makes the next one possible. The wings are unlocked, raised by
  // an upgrade, and then brought to 5/5 by the quick upgrade.
  for (const char* button : {"m_buttonWingUnlock", "m_buttonWingUpgrade", "m_buttonQuickUpgrade"}) {
    int coins = count(ItemID::Coin), diamonds = count(ItemID::Diamond);
    std::string shown = price(button);
    ASSERT_TRUE(widget(kInfo + button));
    stepFor(0.5f);
    tap(kInfo + button);
    // A button may charge coins or diamonds. Adding both differences gives the amount paid
    // whichever it was, to compare with a label such as "X" followed by that number.
    int paid = coins - count(ItemID::Coin) + diamonds - count(ItemID::Diamond);
    EXPECT_GT(paid, 0) << button;
    EXPECT_EQ(shown, fmt::format("X{}", paid)) << button;
  }
  EXPECT_EQ(text(kCard + "m_level"), "5/5");
  EXPECT_EQ(text(kInfo + "m_buttonWingUpgrade"), "已满级");
  EXPECT_FALSE(widget(kInfo + "m_buttonQuickUpgrade")) << "there is nothing to buy";
  int coins = count(ItemID::Coin);
  tap(kInfo + "m_buttonWingUpgrade");
  EXPECT_EQ(count(ItemID::Coin), coins);
}

// Levels cost coins, and at the end of a stage the same button sells an evolution for diamonds.
TEST_F(GearPageTest, WhoTapsForLevelsKeepsHisDiamonds) {
  constexpr int kPet = 31;
  const std::string kUpgrade = "PetUI/Info/m_buttonPetUpgrade";
  give(ItemID::Coin, 10000);
  give(kPet, 1);
  UIMain::Show(true, true, 0, true);
  UIManager::instance->ShowPanel("PetUI");
  widget("PetUI")->get<Pager>()->turnTo(1);
  stepFor(0.5f);
  int diamonds = count(ItemID::Diamond);
  // Twelve taps 0.15 seconds apart run past level 5, so the late ones fall on the button when it
  // already sells the evolution. They must be ignored; only a tap after half a second of rest may
  // spend diamonds.
  for (int i = 0; i < 12; ++i) {
    tap(placeOf(kUpgrade));
    stepFor(0.15f);
  }
  EXPECT_EQ(text("PetUI/Info/m_propertyInterface/m_level"), "5/15");
  EXPECT_EQ(count(ItemID::Diamond), diamonds);
  stepFor(0.5f);
  tap(kUpgrade);
  EXPECT_EQ(text("PetUI/Info/m_propertyInterface/m_level"), "6/15");
  EXPECT_LT(count(ItemID::Diamond), diamonds);
}

TEST_F(GearPageTest, APressBesideTheButtonBuysWhenTheServerWantsIt) {
  const struct {
    const char* screen;
    int page, item;
    const char* inLogs;
  } kScreens[] = {
      {"UIMain", 2, 101, "选人界面_隐藏面板购买按钮"},
      {"WarWingUI", 1, kWings, "战翅界面_隐藏面板觉醒按钮"},
      {"PetUI", 1, 31, "选人界面_隐藏面板购买按钮"},
      {"GoldenSkinUI", 1, 900, "换肤界面_隐藏面板超级进化按钮"}};
  give(ItemID::Coin, 90000);
  give(ItemID::Diamond, 9000);
  UIMain::Show(true, true, 0, true);
  for (const auto& [screen, page, item, inLogs] : kScreens) {
    SCOPED_TRACE(screen);
    UIManager::instance->ShowPanel(screen);
    widget(screen)->get<Pager>()->turnTo(page);
    stepFor(0.5f);
    // "0" has to come first, while the item is still missing: the tap beside the button must leave
    // the count at 0. With both switches at "1" the same tap buys, and the count becomes 1.
    for (const char* isOn : {"0", "1"}) {
      for (const char* key : {"GeneralControl", "PackageBigButton"}) (*ServerData::Dynamicparams)[key] = isOn;
      tap(screen + std::string("/Info"));
      EXPECT_EQ(count(item), *isOn == '1');
    }
    EXPECT_THAT(StandInDevice::takeCalls(), testing::Contains(fmt::format("LogAPI.setPageTo({})", inLogs)));
  }
}

TEST_F(GearPageTest, ScreensOfferAllWingsOrPetsAtOnce) {
  open();
  for (auto [screen, offer, package] :
       {std::array{"GoldenSkinUI", "/Figure/wingMove", "UIPackageWing"},
        {"WarWingUI", "/Figure/wingMove", "UIPackageWing"},
        {"PetUI", "/Figure/Package", "UIPackagePet"}}) {
    UIManager::instance->ShowPanel(screen);
    step();
    tap(std::string(screen) + offer);
    ASSERT_TRUE(widget(package)) << screen;
    press(kBack);
  }
  // With all five wings, 4000 to 4004, in the player's hands the package has nothing left to
  // bring, so its offer must vanish.
  for (int wings = kWings; wings < kWings + 5; ++wings) {
    give(wings, 1);
    ItemManager::instance->UpgradeItemTo(wings, 1);
  }
  UIManager::instance->ShowPanel("GoldenSkinUI");
  step();
  EXPECT_FALSE(widget("GoldenSkinUI/Figure/wingMove"));
}

TEST_F(GearPageTest, APackageMayComeWhileAPanelHasNothingToShow) {
  UIManager::instance->ShowPanel("UIShipUpgrade");  // an update has taken the ship away
  step();
  // The new item is announced while the panel has no ship on display. The panel must take the news
  // without falling over or closing.
  give(UIPackageWing::kPackage, 1);
  EXPECT_TRUE(widget("UIShipUpgrade"));
}

TEST_F(GearPageTest, NumbersFollowTheThingAndThePage) {
  open();
  EXPECT_EQ(text(kCard + "m_unLockObj"), "未拥有");
  EXPECT_FALSE(widget(kCard + "m_lockObj")) << "there is no next level of what the player lacks";
  give(kWings, 1);
  // No frame passes before the card is read, so its numbers must follow the upgrade itself and not
  // a later redraw.
  ItemManager::instance->UpgradeItemTo(kWings, 2);
  EXPECT_EQ(text(kCard + "m_level"), "2/5");
  EXPECT_EQ(text(kCard + "Rows/PropertyBar/m_curValue"), "240");
  EXPECT_TRUE(widget(kCard + "m_lockObj"));
  tap("WarWingUI/Figure/Next");
  EXPECT_EQ(text(kCard + "m_itemtName"), "蝶翼");
  // The wings that rise are those of the page left behind. A refresh must keep the page the player
  // is on and not jump back to the item that changed.
  ItemManager::instance->UpgradeItemTo(kWings, 3);
  EXPECT_EQ(text(kCard + "m_itemtName"), "蝶翼") << "it is about another one now";
}

TEST_F(GearPageTest, ItTakesThePlaceOfItsOpenerAndGivesItBack) {
  open();
  EXPECT_FALSE(widget("UIMain"));
  EXPECT_TRUE(widget(UIModelShow::Name));
  press(kBack);
  EXPECT_TRUE(widget("UIMain"));
  EXPECT_FALSE(widget("WarWingUI"));
  EXPECT_TRUE(widget(UIModelShow::Name)) << "the menu stands before it, too";

  // With the menu hidden first, the wing screen has no opener on the screen. Going back must still
  // end in the menu and not on an empty screen.
  UIManager::instance->HidePanel("UIMain");
  WarWingUI::Show();
  press(kBack);
  EXPECT_TRUE(widget("UIMain")) << "whoever opened it had left";
}

TEST_F(GearPageTest, AnOfferThatWandersStaysAtHomeWhileNobodySeesIt) {
  open();
  Object& offer = *widget("WarWingUI/Figure/wingMove");
  // Gives the offer time to move away before the panel closes.
  stepFor(1);
  press(kBack);
  // Read after closing, when the offer must be back where it started. Two more seconds must not
  // move it. The reference outlives the closing, so the test relies on the hidden panel keeping
  // its objects.
  Vec3 home = offer.localPosition();
  stepFor(2);
  EXPECT_EQ(offer.localPosition(), home);
}

// A backpack can come by another way while the hats are open.
TEST_F(GearPageTest, ASetCostsWhatIsMissingNow) {
  constexpr int kBackpack = 500, kCompanion = 1403;
  const std::string kSet = "UIHat/Set", kPrice = kSet + "/m_objectPay/m_labelPay";
  open();
  UIManager::instance->ShowPanel("UIHat");
  step();
  std::string all = text(kPrice);
  give(kBackpack, 1);
  EXPECT_NE(text(kPrice), all);
  // Now only the hat is missing from the set, so a price for the set would be no different from
  // buying the hat, and the button goes.
  give(kCompanion, 1);
  EXPECT_FALSE(widget(kSet)) << "the hat is bought alone";
}

TEST_F(GearPageTest, AMarkSaysWhichHatIsWorn) {
  constexpr int kFirst = 600, kSecond = 601;
  const std::string kMark = "UIHat/Pages/Page/m_objectEquiped";  // on the first one
  give(kFirst, 1);
  give(kSecond, 1);
  // The second hat is worn while the panel opens on the first, so the mark on the first page must
  // be off until the carry button is tapped there.
  HatManager::instance->setCurHatItemID(kSecond);
  open();
  UIManager::instance->ShowPanel("UIHat");
  step();
  EXPECT_FALSE(widget(kMark));
  tap("UIHat/Figure/m_objectCarry");
  EXPECT_TRUE(widget(kMark));
}

TEST_F(GearPageTest, NobodyPaysForWhatTheNextVIPLevelBrings) {
  // VIP level 1 brings these wings at level 3, and VIP level 2 brings role 101.
  content.write("data/VipCfg.xml", R"(<ArrayOfVipMessage>
    <VipMessage level="1" bindItemId="4000" bindItemLevel="3"/><VipMessage level="2" bindItemId="101"/></ArrayOfVipMessage>)");
  VIPManager::instance->Init();
  open();
  EXPECT_TRUE(widget(kInfo + "m_objectVIP"));
  EXPECT_TRUE(widget(kInfo + "m_buttonWingUnlock")) << "he may buy it alone";
  give(kWings, 1);
  // At levels 1 and 2 the coming VIP level would still raise the wings to 3, so VIP is offered in
  // place of the upgrades. At level 3 it has nothing to add, and the upgrade buttons return.
  for (int level : {1, 2, 3}) {
    ItemManager::instance->UpgradeItemTo(kWings, level);
    for (const char* button : {"m_buttonWingUpgrade", "m_buttonQuickUpgrade"})
      EXPECT_EQ(bool(widget(kInfo + button)), level == 3) << level;
    for (const char* vip : {"m_objectVIP", "m_objectUnlockVIP"})
      EXPECT_EQ(bool(widget(kInfo + vip)), level < 3) << level;
  }
  press(kBack);
  // Page 2 of the menu shows role 101. Without VIP the next level is 1, which brings wings and not
  // this role, so there is no offer. The VIP given at the end of the first pass makes level 2 the
  // next one, and the offer appears.
  for (int vip : {0, 1}) {
    UIMain::Show(true, true, 2, true);
    step();
    EXPECT_EQ(bool(widget("UIMain/Info/m_objectVIP")), vip == 1);
    give(ItemID::VIP, 1);
  }
}

TEST_F(GearPageTest, AFingerThatTurnsThePageBuysNothing) {
  give(ItemID::Coin, 10000);
  open();
  Vec2 middle = placeOf(kInfo + "m_buttonWingUnlock"), way{80, 0};
  int coins = count(ItemID::Coin);
  // The finger goes from 80 right of the button to 80 left of it, across its middle. That must
  // count as turning to the next page and not as a press.
  draw(middle + way, middle - way);
  EXPECT_EQ(text(kCard + "m_itemtName"), "蝶翼");
  EXPECT_EQ(count(ItemID::Coin), coins);
}

}  // namespace
