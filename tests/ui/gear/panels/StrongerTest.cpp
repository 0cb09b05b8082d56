/*
 * Drives the two panels that sell unlocks and upgrades: UIStrenthen, the offer, and UpgradeInGame,
 * the one shown in a run. The fixture fills the purse, own() sets what the player has, and offer()
 * or upgrade() opens a panel and steps the game. The tests then tap buttons by their widget path
 * and compare the labels with what ItemManager holds afterwards. The panels keep a static
 * instance, which some tests read directly.
 */
#include "core/items/ItemManager.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/stronger/UIStrenthen.h"
#include "ui/gear/stronger/UpgradeInGame.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/shell/widgets/UILevelStar.h"
#include "ui/shop/pay/Catalogue.h"

namespace {

constexpr int kRole = 100, kBackpack = 500, kWeapon = 850, kCompanion = 1400;
const std::string kOffer = "UIStrenthen/Plate/", kUpgrade = "UpgradeInGame/Plate/";

struct StrongerTest : FlowTest {
  StrongerTest() {
    // The purse is filled before a panel opens, so a tap that buys nothing is refused for a reason
    // other than lack of funds.
    ItemManager::instance->AddItem(ItemID::Coin, 90000);
    ItemManager::instance->AddItem(ItemID::Diamond, 9000);
  }
  static int level(int item) { return ItemManager::instance->GetItem(item)->Level(); }
  // Adds the item only if the player has none, so a second call changes the level but never the
  // count. The level comes last because it is set on an item already owned.
  static void own(int item, int level) {
    if (!count(item)) ItemManager::instance->AddItem(item, 1);
    ItemManager::instance->UpgradeItemTo(item, level);
  }
  // Both callbacks capture the fixture and count into its fields, so the panel must not call them
  // after the test has ended.
  void offer(int item) {
    UIStrenthen::Show(PayPosCustom::None, Catalogue::find(item), Callback<>([this] { ++unlocked; }),
                      Callback<>([this] { ++closed; }), false);
    step();
  }
  void upgrade(int item) {
    UpgradeInGame::Show(Catalogue::find(item), false);
    step();
  }
  int unlocked = 0, closed = 0;
};

TEST_F(StrongerTest, TheOfferPaysWhatItShowsAndRisesAsItsKindDoes) {
  // Each kind starts at level 1. Backpack and companion rise by one level, weapon and role go
  // straight to 5, and the role does so through a different button.
  const struct {
    int item, levelAfter;
    const char* button;
  } cases[] = {
      {kBackpack, 2, "m_buttonUnlock"},
      {kCompanion, 2, "m_buttonUnlock"},
      {kWeapon, 5, "m_buttonUnlock"},
      {kRole, 5, "m_buttonQuickUpgrade"}};
  for (const auto& one : cases) {
    own(one.item, 1);
    offer(one.item);
    std::string shown = text(kOffer + one.button + "/m_objectPay/m_labelPay");
    // A price may be in coins or in diamonds, so both are added up and the drop in the sum is
    // compared with the label. If 300 of either are paid, the label has to read X300.
    int before = count(ItemID::Coin) + count(ItemID::Diamond);
    tap(kOffer + one.button);
    EXPECT_EQ(level(one.item), one.levelAfter) << one.item;
    EXPECT_EQ(shown, fmt::format("X{}", before - count(ItemID::Coin) - count(ItemID::Diamond))) << one.item;
  }
  // The panel still shows the role from the last case, now at level 5. Its button tells that the
  // top is reached, and tapping it must cost nothing.
  EXPECT_EQ(text(kOffer + "m_buttonUnlock"), "已满级");
  EXPECT_FALSE(widget(kOffer + "m_buttonQuickUpgrade"));
  int coins = count(ItemID::Coin), diamonds = count(ItemID::Diamond);
  tap(kOffer + "m_buttonUnlock");
  EXPECT_EQ(count(ItemID::Coin), coins);
  EXPECT_EQ(count(ItemID::Diamond), diamonds);
}

TEST_F(StrongerTest, WhoOpenedTheOfferHearsOfItOnce) {
  offer(kBackpack);
  tap(kOffer + "m_buttonUnlock");
  // The first tap unlocks the backpack; this one meets a thing already owned and must neither add
  // a second nor report another unlock. Closing is reported on its own, when back is pressed.
  tap(kOffer + "m_buttonUnlock");
  EXPECT_EQ(count(kBackpack), 1);
  EXPECT_EQ(unlocked, 1);
  EXPECT_EQ(closed, 0);
  press(kBack);
  EXPECT_EQ(closed, 1);
}

TEST_F(StrongerTest, WithoutAThingItOffersWhatIsLeft) {
  // A null thing leaves the choice to the panel, so the result shows what it picks by itself.
  auto shown = [] {
    UIStrenthen::Show(PayPosCustom::None, nullptr, {}, {}, false);
    return UIStrenthen::instance->thing()->Iitem()->itemId;
  };
  auto ownAll = [](const IManager& manager) {
    for (const auto& thing : manager.IData()) own(thing->Iitem()->itemId, thing->getMaxLevel());
  };
  // Companions, weapons and backpacks are brought to their highest level, which leaves the roles
  // as the only kind here that can still grow.
  ownAll(*CompanionManager::instance);
  ownAll(*EquipmentManage::instance);
  ownAll(*BackpackManager::instance);
  EXPECT_EQ(shown(), kRole);
  (*ModelLevelUIController::ModelLevelImpl)->ShowResultUnlockUpgrade(0);
  // Nothing was bought since the role was offered above, yet this way of opening leads to the
  // weapon.
  EXPECT_EQ(UIStrenthen::instance->thing()->Iitem()->itemId, kWeapon);
}

TEST_F(StrongerTest, ARunShowsTheRolesLevelNowAndNext) {
  own(kRole, 3);
  upgrade(kRole);
  // The first entry of the list is the level now, the second the level after one upgrade. The
  // bonus grows by four points between them, from 12% at level 3 to 16% at level 4.
  EXPECT_EQ(UpgradeInGame::instance->m_listLevelStar[0]->GetBloodNumber(), 3);
  EXPECT_EQ(UpgradeInGame::instance->m_listLevelStar[1]->GetBloodNumber(), 4);
  EXPECT_EQ(text(kUpgrade + "m_objectProperty2/Now/Bonuses/First"), "金币:+12%");
  EXPECT_EQ(text(kUpgrade + "m_objectProperty2/Next/Bonuses/First"), "金币:+16%");
  tap(kUpgrade + "m_buttonUpgrade");
  EXPECT_EQ(level(kRole), 4);
  tap(kUpgrade + "m_buttonQuickUpgrade");
  EXPECT_EQ(level(kRole), 5);
  EXPECT_EQ(text(kUpgrade + "m_buttonUpgrade"), "已满级");
  // At level 5 there is no next level to compare with, so its column gives way to the mark for the
  // maximum.
  EXPECT_FALSE(widget(kUpgrade + "m_objectProperty2/Next"));
  EXPECT_TRUE(widget(kUpgrade + "m_objectMax"));
  int coins = count(ItemID::Coin);
  tap(kUpgrade + "m_buttonUpgrade");
  EXPECT_EQ(count(ItemID::Coin), coins);
}

// An update had taken his role away before the game was started.
TEST_F(StrongerTest, WhoseRoleIsGoneMakesTheFirstOneStronger) {
  // No role is expected under 199, so the panel, opened by name and without a thing, has to fall
  // back to kRole.
  RoleManager::instance->setCurRoleItemID(199);
  UIManager::instance->ShowPanel("UpgradeInGame");
  EXPECT_EQ(UpgradeInGame::instance->thing()->Iitem()->itemId, kRole);
}

TEST_F(StrongerTest, ARunSellsNothingForWhatThePlayerLacks) {
  upgrade(kBackpack);
  EXPECT_FALSE(widget(kUpgrade + "m_buttonUpgrade"));
  EXPECT_FALSE(widget(kUpgrade + "m_buttonQuickUpgrade"));
  // The panel has to be opened again after this, because the buttons are checked for the state it
  // finds when shown.
  own(kBackpack, 1);
  upgrade(kBackpack);
  EXPECT_TRUE(widget(kUpgrade + "m_buttonUpgrade"));
  EXPECT_FALSE(widget(kUpgrade + "m_buttonQuickUpgrade"));
}

}  // namespace
