/*
 * Asks NextStep what the player can buy next for a weapon or for wings, given how many he has and
 * at which level. Without a way it picks the step itself; with a way it tells whether a button for
 * that way can do anything, and what it does instead. The tests set count and level directly on
 * the item and then compare reason, price, button and the level reached. DealReason::Other stands
 * for a step that is closed.
 */
#include "ui/shop/pay/NextStep.h"

#include "core/items/ItemManager.h"
#include "engine/storage/Preferences.h"
#include "services/prices/PayConfigManager.h"
#include "tests/support/DataFolder.h"
#include "tests/support/PanelTest.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"

namespace {

struct NextStepTest : PanelTest {
  DataFolder player;
  NextStepTest() {
    Preferences::open();
    Object::create("Items").add<ItemManager>();
    EquipmentManage::instance->Initialize();
    WingManger::instance->Initialize();
    PayConfigManager::instance->Initialize();
  }
};

TEST_F(NextStepTest, AThingIsUnlockedEvolvesAndIsRaisedToItsHighestLevel) {
  auto weapon = EquipmentManage::instance->getEquipmentByItemID(850);
  auto wings = WingManger::instance->getWingAttrsByItemID(4000);
  // A weapon offers its evolution from level 1 on, the super evolution at 6 and nothing at 11,
  // where the price is -1. Wings at level 2 offer the quick upgrade instead.
  const struct {
    std::shared_ptr<IPayData> thing;
    int count, level;
    DealReason reason;
    int price;
    TypeButtonPay button;
  } cases[] = {
      {weapon, 0, 1, DealReason::Unlock, weapon->getPayConfigIDUnlock(), TypeButtonPay::Unlock},
      {weapon, 1, 1, DealReason::Evolution, weapon->getPayConfigIDEvolution(), TypeButtonPay::Reborn},
      {weapon, 1, 6, DealReason::SuperEvolution, weapon->getPayConfigIDSuperEvolution(),
       TypeButtonPay::SuperReborn},
      {weapon, 1, 11, DealReason::Other, -1, TypeButtonPay::None},
      {wings, 1, 2, DealReason::QuickUpgrade, wings->getPayConfigIDQuickUpgrade(),
       TypeButtonPay::QuickUpgrade},
  };
  for (const auto& each : cases) {
    each.thing->Iitem()->setCount(each.count);
    each.thing->Iitem()->setLevel(each.level);
    NextStep step(*each.thing);
    EXPECT_EQ(int(step.reason), int(each.reason)) << each.level;
    EXPECT_EQ(step.payID, each.price) << each.level;
    EXPECT_EQ(int(step.button), int(each.button)) << each.level;
  }
}

// What a button for one way can do, by the level of the thing; 0 for one that the player lacks.
TEST_F(NextStepTest, OneWayIsOpenOrNot) {
  using enum DealReason;
  auto weapon = EquipmentManage::instance->getEquipmentByItemID(850);
  auto wings = WingManger::instance->getWingAttrsByItemID(4000);
  // The way is what the button asks for and opens is what it gets. Wings stop at level 5, so
  // upgrading them there is closed, while a weapon at 5 turns the same request into its evolution.
  const struct {
    std::shared_ptr<IPayData> thing;
    int level;
    DealReason way, opens;
  } cases[] = {
      {wings, 0, Unlock, Unlock},         {wings, 0, Upgrade, Other},
      {wings, 0, QuickUpgrade, Other},    {wings, 1, Unlock, Other},
      {wings, 4, Upgrade, Upgrade},       {wings, 5, Upgrade, Other},
      {wings, 2, Evolution, Other},       {wings, 2, Intelligent, QuickUpgrade},
      {weapon, 4, Upgrade, Upgrade},      {weapon, 5, Upgrade, Evolution},
      {weapon, 5, SuperEvolution, Other}, {weapon, 2, QuickUpgrade, Evolution},
  };
  for (const auto& each : cases) {
    // Level 0 gives a count of 0 and any higher one a count of 1. The items are shared by the
    // cases, so both values are set anew for each.
    each.thing->Iitem()->setCount(each.level > 0);
    each.thing->Iitem()->setLevel(each.level);
    NextStep step(*each.thing, each.way);
    EXPECT_EQ(nameOf(step.reason), nameOf(each.opens))
        << each.thing->Iitem()->name << " " << each.level << " " << nameOf(each.way);
  }
}

TEST_F(NextStepTest, ItSaysWhichLevelItLeadsTo) {
  auto wings = WingManger::instance->getWingAttrsByItemID(4000);
  // Builds a new NextStep at each call, because the count and level of the wings change between
  // the calls.
  auto levelAfter = [&](DealReason way) { return NextStep(*wings, way).level; };
  EXPECT_EQ(levelAfter(DealReason::Unlock), 1);
  EXPECT_EQ(levelAfter(DealReason::Upgrade), 1) << "he lacks them";
  wings->Iitem()->setCount(1);
  wings->Iitem()->setLevel(2);
  EXPECT_EQ(levelAfter(DealReason::Upgrade), 3);
  // An upgrade leads from 2 to 3, the quick one straight to the highest level, 5. At 5 an upgrade
  // leads nowhere and the level stays.
  EXPECT_EQ(levelAfter(DealReason::QuickUpgrade), 5);
  wings->Iitem()->setLevel(5);
  EXPECT_EQ(levelAfter(DealReason::Upgrade), 5);
}

// The later ones are bought as the evolution of the first, each only once.
TEST_F(NextStepTest, WeaponsOfALineComeOneAfterTheOther) {
  using enum DealReason;
  const struct {
    int owned, weapon, level;
    DealReason way, opens;
  } cases[] = {
      {0, 850, 0, Unlock, Unlock},         {1, 851, 0, Unlock, Evolution},
      {1, 852, 0, Unlock, SuperEvolution}, {1, 850, 5, Upgrade, Evolution},
      {2, 850, 5, Upgrade, Other},         {2, 851, 6, Upgrade, Upgrade},
      {2, 851, 6, Unlock, Other},          {2, 851, 10, Upgrade, SuperEvolution},
      {3, 851, 10, Upgrade, Other},        {3, 852, 15, Upgrade, Other},
  };
  for (const auto& each : cases) {
    // With 2 owned, 850 and 851 get a count of 1 and 852 gets 0. All three are set, or weapons
    // from the case before would remain.
    for (int i = 0; i < 3; ++i) ItemManager::instance->GetItem(850 + i)->setCount(i < each.owned);
    auto weapon = EquipmentManage::instance->getEquipmentByItemID(each.weapon);
    weapon->Iitem()->setLevel(each.level);
    EXPECT_EQ(nameOf(NextStep(*weapon, each.way).reason), nameOf(each.opens))
        << each.weapon << " " << each.level << " " << nameOf(each.way) << " with " << each.owned;
  }
}

}  // namespace
