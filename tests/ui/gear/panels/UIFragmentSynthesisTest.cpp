/*
 * Checks how fragments are exchanged for a role or for the next weapon of a line. The fixture
 * builds a view with four slots by hand, show() sets a price of 30 fragments and hands the thing
 * to the view, and OnClickGet() does the exchange. The tests then compare the fragments left with
 * the things owned.
 */
#include "ui/gear/panels/UIFragmentSynthesis.h"

#include "core/items/ItemManager.h"
#include "engine/ui/Text.h"
#include "services/prices/PayConfigManager.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/shell/widgets/RewardItemUI.h"

namespace {

constexpr int kFragment = 51;

struct UIFragmentSynthesisTest : FlowTest {
  UIFragmentSynthesisTest() {
    Object& place = Object::create("Fragments");
    view = place.add<UIFragmentSynthesis>();
    for (int i = 0; i < 4; ++i) {
      auto& slot = Object::create("Slot", place).add<RewardItemUI>();
      // The label sits on the slot's own object and has to be set before init(), which writes the
      // slot texts that slots() reads.
      slot.m_labNum = slot.object().add<Text>();
      view->m_listReward.push_back(slot);
    }
  }
  void show(std::shared_ptr<IPayData> thing, TypeButtonPay type, int payID) {
    // Changes the record in the manager's table before init(), so the real price of the thing does
    // not matter to the tests.
    auto price = PayConfigManager::instance->getPayConfig(payID);
    price->buyInFragmentId = kFragment;
    price->priceInFragment = 30;
    view->init(std::move(thing), type);
  }
  std::vector<std::string> slots() const {
    std::vector<std::string> texts;
    for (const auto& slot : view->m_listReward) texts.push_back(slot->m_labNum->text());
    return texts;
  }
  static void give(int item, int count) { ItemManager::instance->AddItem(item, count); }

  Ref<UIFragmentSynthesis> view;
};

TEST_F(UIFragmentSynthesisTest, ARoleIsPutTogetherOnceAllFragmentsAreThere) {
  auto role = RoleManager::instance->getRoleAttr(2);
  give(kFragment, 20);
  show(role, TypeButtonPay::Unlock, role->getPayConfigIDUnlock());
  // The 20 fragments fill the slots in turn, eight to each: 8, 8, 4 and nothing for the fourth.
  EXPECT_EQ(slots(), (std::vector<std::string>{"X8", "X8", "X4", ""}));
  view->OnClickGet();
  EXPECT_FALSE(role->isGet());
  EXPECT_EQ(count(kFragment), 20);
  // Now 35 fragments are there. The first click takes 30 and unlocks the role, the second finds it
  // owned and takes nothing, which leaves 5.
  give(kFragment, 15);
  view->OnClickGet();
  view->OnClickGet();
  EXPECT_TRUE(role->isGet());
  EXPECT_EQ(role->Iitem()->Level(), role->getMinLevel());
  EXPECT_EQ(count(kFragment), 5) << "paid once";
}

TEST_F(UIFragmentSynthesisTest, AWeaponBecomesTheNextOfItsLine) {
  EquipmentManage& weapons = *EquipmentManage::instance;
  int first = RoleManager::instance->getRoleAttr(2)->weaponID;
  // A negative number takes away whatever the player has of the first weapon, so the line starts
  // out empty.
  give(first, -count(first));
  give(kFragment, 100);
  // The weapons of a line have consecutive item ids, so place is the step within it. Clicking
  // twice shows that one step is paid once.
  auto build = [&](int place) {
    auto weapon = weapons.getEquipmentByItemID(first + place);
    show(weapon, TypeButtonPay::QuickReborn, weapon->getPayConfigIDQuickReborn());
    view->OnClickGet();
    view->OnClickGet();
    return count(kFragment);
  };
  EXPECT_EQ(build(0), 100) << "the player lacks the first one";
  // With the first weapon owned, each step costs 30 once: 100 becomes 70, then 40. The last weapon
  // has no successor, so the third try leaves 40.
  give(first, 1);
  EXPECT_EQ(build(0), 70);
  EXPECT_EQ(count(first + 1), 1);
  EXPECT_EQ(build(1), 40);
  EXPECT_EQ(count(first + 2), 1);
  EXPECT_EQ(build(2), 40) << "it is the last one";
}

}  // namespace
