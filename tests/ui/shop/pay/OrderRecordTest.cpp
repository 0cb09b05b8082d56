/*
 * Makes an OrderRecord for one thing and reason after another, and checks which of the
 * MissionOrderCensor records it fills and that takeBack() restores the former value. The records
 * are shared by the cases, so each case relies on the one before having left them empty.
 */
#include "ui/shop/pay/OrderRecord.h"

#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/shop/pay/MissionOrderCensor.h"

namespace {

using Orders = MissionOrderCensor;

struct OrderRecordTest : FlowTest {
  // All five records, of which a purchase writes one at most.
  static std::string noted() {
    // Empty texts leave only their separators and the two numbers are 0 when unset, so "  0  0"
    // means that nothing is noted. The spaces in the expected strings therefore count.
    return fmt::format(
        "{} {} {} {} {}", Orders::RecordForCharge1.get(), Orders::RecordForCharge2.get(),
        Orders::RecordForCharge3.get(), Orders::RecordForCharge10.get(), Orders::RecordForCharge11.get());
  }
};

TEST_F(OrderRecordTest, EachPaymentIsNotedAndTakenBack) {
  using enum DealReason;
  auto role = RoleManager::instance->getRoleAttrsByItemIDByIndex(2);
  auto weapon = EquipmentManage::instance->getEquipmentByItemID(role->weaponID);
  auto pet = PetManger::instance->getPetAttrsByItemIDByIndex(3);
  auto wings = WingManger::instance->getWingAttrsByItemIDByIndex(4);
  auto skill = SkillManager::instance->getSkillAttrsBySkillID(role->skillInfoIds.at(1));
  // Unlocking a role or raising wings by one level writes no record. The third number of a charge
  // 10 record is the position of the skill, and 0 for the other kinds.
  const struct {
    std::shared_ptr<IPayData> thing;
    DealReason reason;
    const char* noted;
  } cases[] = {
      {weapon, Evolution, "1_2  0  0"},
      {pet, Evolution, "2_3  0  0"},
      {weapon, SuperEvolution, " 1_2 0  0"},
      {role, UnlockAll, "  2  0"},
      {pet, QuickUpgrade, "  0 1_3_0 0"},
      {skill, QuickUpgrade, "  0 2_2_1 0"},
      {role, QuickUpgrade, "  0 3_2_0 0"},
      {wings, QuickUpgrade, "  0 4_4_0 0"},
      {wings, Unlock, "  0  4"},
      {role, Unlock, "  0  0"},
      {wings, Upgrade, "  0  0"},
  };
  for (const auto& each : cases) {
    OrderRecord record(*each.thing, each.reason);
    EXPECT_EQ(noted(), each.noted);
    record.takeBack();
    EXPECT_EQ(noted(), "  0  0");
  }
}

}  // namespace
