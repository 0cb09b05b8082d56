/*
 * Checks the offer shown beside the fish activity: what it may suggest, what its labels promise
 * and what its button buys. A test either lets getData choose or puts a thing there with offer(),
 * then presses Buy and compares the item's level or count. Afterwards the helper has to show the
 * next step, or something else if the thing can't get better.
 */
#include "ui/shop/push/UIPushHelper.h"

#include "tests/ui/flow/FlowTest.h"
#include "ui/events/activity/UIActivityIntroduction.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/shop/pay/PayFlow.h"

namespace {

struct UIPushHelperTest : FlowTest {
  UIPushHelperTest() {
    stepFor(0.5f);
    UIActivityIntroduction::Show(TypeActivity::Fish, {});
    step();
  }
  static constexpr const char* kHelper = "UIActivityIntroduction/Plate/Activities/Fish/m_objectHelper";
  static UIPushHelper& helper() { return *widget(kHelper)->get<UIPushHelper>(); }
  static std::string on(const std::string& part) { return text(std::string(kHelper) + "/" + part); }
  // Goes round the choice of getData. The labels follow only with Refresh, so both lines are
  // needed.
  static void offer(const UIPushHelper::Thing& thing) {
    helper().m_data = thing;
    helper().Refresh();
  }
};

TEST_F(UIPushHelperTest, OfWeaponsOnlyThoseThatAnOwnedRoleCarries) {
  // The choice varies, so one draw would prove little; none of 200 may bring a weapon other than
  // 850. For things that are no weapons the cast gives null, and they pass.
  for (int i = 0; i < 200; ++i) {
    auto thing = helper().getData();
    ASSERT_TRUE(thing);
    auto* weapon = dynamic_cast<const EquipmentConfig*>(thing.get());
    EXPECT_TRUE(!weapon || weapon->itemID == 850);
  }
}

TEST_F(UIPushHelperTest, AnEvolvedWeaponMakesWayForTheNextOne) {
  auto first = EquipmentManage::instance->getEquipmentByItemID(850);
  first->dealSuccess(DealReason::Unlock, 1);
  offer(first);
  EXPECT_EQ(on("Buy"), "进 化");
  std::string price = on("Buy/m_objectRMB/m_labelRMB");
  int coins = count(ItemID::Coin);
  tap(std::string(kHelper) + "/Buy");
  // The press may pay at once or ask for money first; the test accepts both and checks only that
  // 851 has arrived.
  if (widget(PaymentQuestion::Name)) payBy("支付");
  EXPECT_EQ(count(851), 1) << price << " " << coins - count(ItemID::Coin);
  EXPECT_EQ(helper().m_data->Iitem()->itemId, 851);
}

TEST_F(UIPushHelperTest, ItPromisesWhatTheNextPurchaseGives) {
  ItemManager::instance->AddItem(ItemID::Coin, 10'000);
  ItemManager::instance->AddItem(ItemID::Diamond, 10'000);
  // The rows build on each other, as each purchase raises the level for the next. The bonus is
  // read before the press and the level after it: the backpack promises 5% and then 10% for level
  // 2. The role goes from level 1 straight to 5, so it has to promise 5 times 4%, which is 20%.
  const struct {
    UIPushHelper::Thing thing;
    const char* bonus;
    int level;
  } kPurchases[] = {
      {BackpackManager::instance->getBackpackConfigByItemID(501), "金币:+5%", 1},
      {BackpackManager::instance->getBackpackConfigByItemID(501), "金币:+10%", 2},
      {RoleManager::instance->getRoleAttr(101), "金币:+4%", 1},
      {RoleManager::instance->getRoleAttr(101), "金币:+20%", 5}};
  for (const auto& [thing, bonus, level] : kPurchases) {
    offer(thing);
    EXPECT_EQ(on("m_objectProperty2/First"), bonus);
    stepFor(0.5f);
    tap(std::string(kHelper) + "/Buy");
    EXPECT_EQ(thing->Iitem()->Level(), level);
  }
}

TEST_F(UIPushHelperTest, ItShowsWhatThePressPaysUntilNothingIsLeft) {
  ItemManager::instance->AddItem(ItemID::Coin, 1000000);
  ItemManager::instance->AddItem(ItemID::Diamond, 1000000);
  auto role = RoleManager::instance->getRoleAttr(101);
  offer(role);
  EXPECT_EQ(on("Buy"), "购 买");
  // Stops as soon as the helper turns to another thing; the limit of 5 keeps a helper that stays
  // with the role from looping forever.
  for (int i = 0; i < 5 && helper().m_data == role; ++i) {
    tap(std::string(kHelper) + "/Buy");
    payBy("支付");
    stepFor(0.5f);
  }
  EXPECT_TRUE(role->isGet());
  EXPECT_EQ(role->Iitem()->Level(), role->getMaxLevel());
  EXPECT_NE(helper().m_data, role) << "something else can still get better";
}

}  // namespace
