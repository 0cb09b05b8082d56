/*
 * Checks how records turn lists in the tables into values for a level, and what happens to them
 * when a table changes in a running game. Each test writes small tables, initializes the managers
 * that read them and then asks the records. Tables must be written before Initialize; later
 * changes go through update(), which also reloads them. Records are held by pointer across such a
 * change, because panels and fights do the same.
 */
#include "ui/gear/records/UpgradableRecord.h"

#include "engine/storage/Files.h"
#include "services/prices/PayConfigManager.h"
#include "tests/support/StoreTest.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/skills/SkillConfigManager.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/gear/weapons/EquipmentManage.h"

namespace {

using testing::Contains;
using testing::ElementsAre;

struct UpgradableRecordTest : StoreTest {
  UpgradableRecordTest() : StoreTest({1, 2, 31, 100, 101, 102, 150, 500, 501, 850, 1300, 4000}) {}

  // Keeps the order in which the manager lists its records, so tests can check that as well.
  static std::vector<int> idsOf(const IManager& manager) {
    std::vector<int> ids;
    for (const auto& data : manager.IData()) ids.push_back(data->Iitem()->itemId);
    return ids;
  }
  // The server has another table, and the game is running.
  static void update(const std::string& table, const std::string& rows) {
    // The file has to be in place before the reload, which reads it again by the name of the
    // table.
    Files::write(PathConfig::getFilePath(ConfigType::XML, table), rows);
    FileUtil::ReloadConfig(table);
  }
};

// Lists are shorter than the levels asked for, or hold an "x" where a number belongs. A bad entry
// keeps its place and counts as 0, so those behind it do not move: "7,x,9" gives 9 on level 3.
TEST_F(UpgradableRecordTest, NoLookUpLeavesItsList) {
  content.write("data/roleAttrs.xml", R"(<ArrayOfRoleAttr>
    <RoleAttr itemID="100" attackValues="10,20,30" upgradePayConfigIDs="7,8" propertyInfosStr="1,2,3,4,5,6,7,8,9,10"/>
    <RoleAttr itemID="101" upgradePayConfigIDs="7,x,9" propertyInfosStr="1,2,3,4,5"/></ArrayOfRoleAttr>)");
  content.write("data/equipmentattrs.xml", R"(<ArrayOfEquipmentConfig>
    <EquipmentConfig equipmentID="850" minLevel="6" maxLevel="10" attackValues="40,50" upgradePayConfigID="5,x,7"
      weaponNames="木剑,铁剑" propertyInfo="1,2,3#4,5"/></ArrayOfEquipmentConfig>)");
  content.write("data/petConfig.xml", R"(<ArrayOfPetAnimalConfigs>
    <PetAnimalConfigs itemID="31" attackSpeed="1,0.8,0" quickUpgradePayConfigId="7,x,9"/></ArrayOfPetAnimalConfigs>)");
  content.write("data/skillConfig.xml", R"(<ArrayOfSkillConfig>
    <SkillConfig skillID="3" itemID="150" attackValues="5,6,7" attackValuesUI="5,6,7" cdTimeStr="9,8"/></ArrayOfSkillConfig>)");
  content.write("data/ShipAttr.xml", R"(<ArrayOfShipConfig><ShipConfig itemID="1300" UpgradePayID="1,2,3"
    propertyInfo="1,2,3,4,5,6,7,8,9,10,11,12,13,14,15,16,17,18,19,20"/></ArrayOfShipConfig>)");
  RoleManager::instance->Initialize();
  EquipmentManage::instance->Initialize();
  PetManger::instance->Initialize();
  SkillManager::instance->Initialize();
  // The complaint goes to the log and loading goes on, as the look-ups below still find their
  // records.
  EXPECT_THAT(logged(), Contains(testing::HasSubstr("解析技能信息出错")));

  // Here getRoleAttr is given a position first and an item id second; 0 leads to the first row,
  // which is item 100.
  auto role = RoleManager::instance->getRoleAttr(0), other = RoleManager::instance->getRoleAttr(101);
  auto weapon = EquipmentManage::instance->getEquipmentByItemID(850);
  auto pet = PetManger::instance->getPetAttrsByItemID(31);
  auto skill = SkillManager::instance->getSkillAttrsBySkillID(3);
  auto ship = ShipManager::instance->getShipConfigByItemID(1300);
  // Most lists hold the last value for levels beyond their end, and the first for levels below.
  // Bonuses of roles and ships have five values for each slot: the second bonus on level 2 is at 5
  // + 1, counted from 0, which is 7. The third of a ship on level 3 is at 10 + 2, which is 13.
  // Level 6 gives -1 and does not slip into the next slot. Weapons count from minLevel, so level 7
  // is the second entry. An attack every 0.8 seconds is shown as 100 / 0.8 = 125.
  const struct {
    const char* what;
    int found, expected;
  } kCases[] = {
      {"attack of a role below the first level", role->getAttackDataByLevel(0), 10},
      {"attack on level 2", role->getAttackDataByLevel(2), 20},
      {"attack beyond the list", role->getAttackDataByLevel(9), 30},
      {"attack without a list", other->getAttackDataByLevel(2), -1},
      {"price beyond the list", role->getPayConfigIDUpgradeByLevel(9), 8},
      {"price that is no number", other->getPayConfigIDUpgradeByLevel(2), 0},
      {"price behind one that is no number", other->getPayConfigIDUpgradeByLevel(3), 9},
      {"first bonus of level 2", role->getPropertyDataByLevel(2, 0), 2},
      {"second bonus of level 2", role->getPropertyDataByLevel(2, 1), 7},
      {"bonus above the highest level", role->getPropertyDataByLevel(6, 0), -1},
      {"second bonus without a list", other->getPropertyDataByLevel(1, 1), -1},
      {"third bonus of a ship on level 3", ship->getPropertyDataByLevel(3, 2), 13},
      {"price of a ship beyond the list", ship->getPayConfigIDUpgradeByLevel(9), 3},
      {"attack of a weapon below its first level", weapon->getAttackDataByLevel(1), 40},
      {"attack of a weapon on its second level", weapon->getAttackDataByLevel(7), 50},
      {"price of a weapon on its third level", weapon->getPayConfigIDUpgradeByLevel(8), 7},
      {"bonus of a weapon", weapon->getPropertyInfo(1, 0), 2},
      {"bonus of a weapon above its highest level", weapon->getPropertyInfo(10, 0), 4},
      {"bonus of a weapon beyond all lists", weapon->getPropertyInfo(99, 3), -1},
      {"evolution of a pet", pet->getPayConfigIDEvolution(), 7},
      {"super evolution whose price is no number", pet->getPayConfigIDSuperEvolution(), 0},
      {"quick upgrade behind it", pet->getPayConfigIDQuickUpgrade(), 9},
      {"shown speed of a pet", int(pet->getAttackSpeedShowByLevel(2)), 125},
      {"shown speed of a pet that never attacks", int(pet->getAttackSpeedShowByLevel(3)), -1},
      {"shown speed that fills the bar", pet->AttackSpeedMax(), 200},
      {"damage of a skill beyond the list", skill->getAttackDataByLevel(4), 7},
      {"damage that panels show beyond the list", skill->getAttackUIDataByLevel(4), -1},
  };
  for (const auto& one : kCases) EXPECT_EQ(one.found, one.expected) << one.what;
  EXPECT_EQ(weapon->getWeaponNameByStep(1), "铁剑");
  // A step beyond the names gives an empty text, not the last name.
  EXPECT_EQ(weapon->getWeaponNameByStep(2), "");
}

// Weapons and pets alike.
TEST_F(UpgradableRecordTest, StagesEndWithTheirLevels) {
  content.write("data/petConfig.xml", R"(<ArrayOfPetAnimalConfigs><PetAnimalConfigs itemID="31" maxLevel="30"
    evolutionStep1Lv="10" evolutionStep2Lv="20"/></ArrayOfPetAnimalConfigs>)");
  PetManger::instance->Initialize();
  auto pet = PetManger::instance->getPetAttrsByItemID(31);
  // The level named as the end of a stage still belongs to it: 10 is stage 1 and 11 is stage 2. A
  // quick upgrade goes one level further, to 11 or 21, and so enters the next stage. The last
  // stage has none behind it and ends at maxLevel 30.
  const struct {
    int level, stage, quickUpgradeEndsAt;
  } kCases[] = {{1, 1, 11}, {4, 1, 11}, {10, 1, 11}, {11, 2, 21}, {20, 2, 21}, {21, 3, 30}, {30, 3, 30}};
  for (auto [level, stage, end] : kCases) {
    // The level is kept with the item and not in the pet, so the same record answers differently
    // after each step.
    ItemManager::instance->UpgradeItemTo(31, level);
    EXPECT_EQ(pet->getPetEvolutionStep(), stage) << level;
    EXPECT_EQ(pet->getTolevel(), end) << level;
  }
}

TEST_F(UpgradableRecordTest, AnUpdateReachesAllWhoKeepARecord) {
  content.write("data/roleAttrs.xml", R"(<ArrayOfRoleAttr>
    <RoleAttr itemID="100" unlockPayConfigId="1" attackValues="10" skillInfoIdsStr="3"/><RoleAttr itemID="101"/></ArrayOfRoleAttr>)");
  content.write(
      "data/skillConfig.xml",
      R"(<ArrayOfSkillConfig><SkillConfig skillID="3" itemID="150" cdTimeStr="9"/></ArrayOfSkillConfig>)");
  content.write("data/pay_config.xml", R"(<ArrayOfPayConfigItem>
    <PayConfigItem id="1" priceInCoin="500" buyInFragmentId="-1"/>
    <PayConfigItem id="2" priceInCoin="50" buyInFragmentId="-1"/></ArrayOfPayConfigItem>)");
  RoleManager& roles = *RoleManager::instance;
  roles.Initialize();
  SkillManager::instance->Initialize();
  PayConfigManager::instance->Initialize();
  // With 100 coins the first price of 500 is out of reach, and the later one of 100 is just
  // enough.
  give(2, 100);

  // An open panel has these.
  auto role = roles.getRoleAttr(100), leaving = roles.getRoleAttr(101);
  // The same role is fetched in several ways, since an update must reach each of these pointers
  // and not just the manager's own list.
  auto listed = roles.IData().at(0), found = GameHelper::getDataByItemID(roles, 100);
  auto skill = SkillConfigManager::getSkill(3);
  EXPECT_FALSE(GameHelper::isUnlockDontPay(*listed));

  update(
      "pay_config",
      R"(<ArrayOfPayConfigItem><PayConfigItem id="1" priceInCoin="100" buyInFragmentId="-1"/></ArrayOfPayConfigItem>)");
  EXPECT_TRUE(GameHelper::isUnlockDontPay(*listed)) << "it is cheaper now";

  update("skillConfig",
         R"(<ArrayOfSkillConfig><SkillConfig skillID="3" itemID="150" cdTimeStr="4"/></ArrayOfSkillConfig>)");
  // The values for a level are worked out by initByLevel, so it is called again to take over the
  // new time.
  skill->initByLevel(0);
  EXPECT_EQ(skill->cdTime, 4);

  update("roleAttrs", R"(<ArrayOfRoleAttr>
    <RoleAttr itemID="102"/><RoleAttr itemID="100" unlockPayConfigId="9" attackValues="70"/></ArrayOfRoleAttr>)");
  // The record is refreshed in place, so a pointer from before the update reads the new attack.
  EXPECT_EQ(role->getAttackDataByLevel(1), 70);
  // The new row names no skills, and the old ones must not remain.
  EXPECT_TRUE(role->skillInfoIds.empty());
  for (const auto& data : {listed, found}) EXPECT_EQ(data->getPayConfigIDUnlock(), 9);
  // The list follows the rows of the new table, in their order. Role 101 is no longer listed, yet
  // a look-up by id still returns the very same record.
  EXPECT_THAT(idsOf(roles), ElementsAre(102, 100));
  EXPECT_EQ(roles.getRoleAttrsByItemID(101), leaving) << "he may be in a fight";
}

TEST_F(UpgradableRecordTest, ABackpackForMoneyHidesThoseBehindIt) {
  content.write("data/pay_config.xml",
                R"(<ArrayOfPayConfigItem><PayConfigItem id="1" priceInMoney="6" buyInFragmentId="-1"/>
    <PayConfigItem id="2" priceInCoin="100" buyInFragmentId="-1"/></ArrayOfPayConfigItem>)");
  content.write("data/BackpackAttrs.xml",
                R"(<ArrayOfBackpackConfig><BackpackConfig index="1" itemID="500" unlockPayConfigID="1"/>
    <BackpackConfig index="2" itemID="501" unlockPayConfigID="2"/></ArrayOfBackpackConfig>)");
  PayConfigManager::instance->Initialize();
  // The coins would pay for the second backpack five times over. It still does not count as
  // available, because the first one costs money and is not owned yet.
  give(2, 500);
  BackpackManager& backpacks = *BackpackManager::instance;
  EXPECT_FALSE(backpacks.isBuyVailable());
  EXPECT_THAT(backpacks.getNotBuyList(), ElementsAre(500, 501));
  // Owning the first one opens the way to the second, whose 100 coins he has.
  give(500, 1);
  EXPECT_TRUE(backpacks.isBuyVailable());
}

}  // namespace
