/*
 * Checks what a fighter takes into a run and which of it is only lent. The fixture writes small
 * tables, lets the managers read them and gives items by hand; SaveGameData() then adds up role,
 * weapon, wings and armour, and the tests read the sums back from GameDataManager and the pet's
 * values from DataSaveManger. With false it prepares the next run from what the player has; with
 * true it also counts the trial item in s_pushItemID and keeps the role of the run. Changes to
 * items or choices show only after another call.
 */
#include "ui/flow/Loadout.h"

#include "core/data/GameDataManager.h"
#include "core/saved/PlayerUtils.h"
#include "tests/support/StoreTest.h"
#include "ui/flow/DataController.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/hud/offers/GameRunPush.h"
#include "ui/hud/run/GameRunUI.h"

namespace {

// The names after kGloves count on from 850, which makes kBambooSword 853, the singer's weaponID
// in the table below. A name put in between would shift those behind it.
enum : int {
  kLanternBoy = 100,
  kSinger = 101,
  kGloves = 850,
  kIronGloves,
  kThunderGloves,
  kBambooSword,
  kPaperWings = 4000,
  kSilkWings = 4001,
  kBoysArmour = 900,
  kRabbit = 31,
  kLion = 32,
  kBasket = 500,
  kBarge = 1301,
};

struct LoadoutTest : StoreTest {
  LoadoutTest()
      : StoreTest({1, 2, kRabbit, kLion, kLanternBoy, kSinger, kBasket, kGloves, kIronGloves, kThunderGloves,
                   kBambooSword, kBoysArmour, 1300, kBarge, kPaperWings, kSilkWings}) {
    // Values are listed by level, from 1 on: the boy on level 3 has attack 70. The singer has one
    // value of each kind, which holds on her higher levels too.
    content.write("data/roleAttrs.xml", R"(<ArrayOfRoleAttr>
      <RoleAttr itemID="100" showIndex="1" weaponID="850" wingID="4000"
        attackValues="50,60,70,80,90" defenseValues="40,45,50,55,60" bloodValue="1000,1100,1200,1300,1400"/>
      <RoleAttr itemID="101" showIndex="2" weaponID="853" wingID="4001"
        attackValues="70" defenseValues="30" bloodValue="900"/></ArrayOfRoleAttr>)");
    // Here the first value belongs to minLevel, so iron gloves on level 7 take the second of
    // theirs, 7. Level 6 is worth 6 in the rows of 850 and of 851 alike.
    content.write("data/equipmentattrs.xml", R"(<ArrayOfEquipmentConfig>
      <EquipmentConfig equipmentID="850" index="1" minLevel="1" maxLevel="5" evolutionStep1Lv="5" evolutionStep2Lv="10"
        attackValues="1,2,3,4,5,6,7,8,9,10,11"/>
      <EquipmentConfig equipmentID="851" index="1" minLevel="6" maxLevel="10" evolutionStep1Lv="5" evolutionStep2Lv="10"
        attackValues="6,7,8,9,10,11"/>
      <EquipmentConfig equipmentID="852" index="1" minLevel="11" maxLevel="15" evolutionStep1Lv="5" evolutionStep2Lv="10"
        attackValues="11,12,13,14,15"/>
      <EquipmentConfig equipmentID="853" index="2" minLevel="1" maxLevel="5" evolutionStep1Lv="5" evolutionStep2Lv="10"
        attackValues="8"/></ArrayOfEquipmentConfig>)");
    content.write("data/wingAttrs.xml", R"(<ArrayOfWingConfig>
      <WingConfig itemID="4000" showIndex="1" attackValues="10,20,30,40,50" defenseValues="3,4,5,6,7" bloodValue="200,210,220,230,240"/>
      <WingConfig itemID="4001" showIndex="2" bloodValue="100"/></ArrayOfWingConfig>)");
    content.write("data/goldSkin.xml", R"(<ArrayOfGoldenSkinConfig>
      <GoldenSkinConfig itemID="900" showIndex="1" attackValues="100,200" defenseValues="7,8" bloodValue="500,600"/>
    </ArrayOfGoldenSkinConfig>)");
    // The steps at 5 and 10 part the levels into 1 to 5, 6 to 10 and 11 to 15, which the pet test
    // sees as skins 0, 1 and 2.
    content.write("data/petConfig.xml", R"(<ArrayOfPetAnimalConfigs>
      <PetAnimalConfigs itemID="31" maxLevel="15" evolutionStep1Lv="5" evolutionStep2Lv="10" attackSpeed="1.5,1" skillPower="30"
        attackValues="1,2,3,4,5,6,7,8,9,10,11,12,13,14,15"/>
      <PetAnimalConfigs itemID="32" maxLevel="15" evolutionStep1Lv="5" evolutionStep2Lv="10" attackSpeed="2" skillPower="40"
        attackValues="20"/></ArrayOfPetAnimalConfigs>)");
    content.write("data/BackpackAttrs.xml",
                  R"(<ArrayOfBackpackConfig><BackpackConfig itemID="500"/></ArrayOfBackpackConfig>)");
    content.write(
        "data/ShipAttr.xml",
        R"(<ArrayOfShipConfig><ShipConfig itemID="1300"/><ShipConfig itemID="1301"/></ArrayOfShipConfig>)");
    // The tables above have to be written before this, since the managers take their rows from
    // them here.
    RoleManager::instance->Initialize();
    EquipmentManage::instance->Initialize();
    WingManger::instance->Initialize();
    GoldenSkinManger::instance->Initialize();
    PetManger::instance->Initialize();
    tag(kRabbit, TagString::Pet);
    tag(kLion, TagString::Pet);
    tag(kGloves, TagString::Equipment);
    tag(kPaperWings, TagString::Wing);
    // Throws away what the start has logged, because a test below expects an empty log.
    logged();
  }

  static void tag(int item, const char* tag) { ItemManager::instance->GetItem(item)->tag = tag; }
  static void own(int item, int level = 1) {
    // Brings the count to exactly one, whatever it was: 0 gets +1, 1 gets 0, 3 gets -2.
    give(item, 1 - count(item));
    ItemManager::instance->UpgradeItemTo(item, level);
  }
  // Attack, defence and health, as a run begins with them.
  static std::vector<int> fighter() {
    std::vector<int> values;
    for (G_DataType cell : {G_DataType::Role_Attack, G_DataType::Role_Defense, G_DataType::Health})
      values.push_back(GameDataManager::getVali(cell));
    // A run starts with full health. It is EXPECT because ASSERT cannot stand in a function that
    // returns a value.
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Health_Max), values.back());
    return values;
  }
  // Prepares a run in which this item is tried out; -1 stands for no trial.
  static std::vector<int> fighterFor(int trialItem) {
    *GameRunUI::s_pushItemID = trialItem;
    DataController::SaveGameData(true);
    return fighter();
  }
};

TEST_F(LoadoutTest, WhatAFighterTakesAlongAddsUp) {
  using std::vector;
  // Every step goes on with the same player, so its sum can rest on items from the steps before;
  // moving one changes the numbers of others.
  const struct {
    const char* what;
    std::function<void()> change;
    vector<int> fighter;
  } kSteps[] = {
      // 50 + 1 gloves, 40, 1000
      {"a new player", [] { own(kLanternBoy); }, {51, 40, 1000}},
      // 70 + 1, 50, 1200
      {"the boy on level 3", [] { own(kLanternBoy, 3); }, {71, 50, 1200}},
      // 70 + 4, 50, 1200
      {"gloves on level 4", [] { own(kGloves, 4); }, {74, 50, 1200}},
      // 70 + 4 + 20, 50 + 4, 1200 + 210
      {"wings on level 2", [] { own(kPaperWings, 2); }, {94, 54, 1410}},
      // 70 + 4 + 20 + 200, 50 + 4 + 8, 1200 + 210 + 600: the last value counts for all higher levels
      {"golden armour on level 5", [] { own(kBoysArmour, 5); }, {294, 62, 2010}},
      // 70 + 7 iron gloves on level 7 + 20 + 200, 62, 2010
      {"better gloves",
       [] { own(kIronGloves, 7), RoleManager::instance->getRoleAttr(0)->setCurWeaponItemID(kIronGloves); },
       {297, 62, 2010}},
      // 70 + 8 sword, 30, 900: nothing of the boy's is hers
      {"the singer",
       [] { own(kSinger, 2), RoleManager::instance->setCurRoleItemID(kSinger); },
       {78, 30, 900}},
      // 78, 30, 900 + 100: her wings have no attack and no defence
      {"the singer with wings", [] { own(kSilkWings); }, {78, 30, 1000}},
  };
  for (const auto& step : kSteps) {
    step.change();
    DataController::SaveGameData(false);
    EXPECT_EQ(fighter(), step.fighter) << step.what;
  }
  // 101 - 100 = 1: the role is counted from the first one, while the weapon is kept by its item
  // id.
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Role_Id), 1);
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Weapon_Id), kBambooSword);
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Skin_Index), 0) << "she has no golden armour";
  EXPECT_TRUE(DataController::GetWingStatus());
  EXPECT_THAT(logged(), testing::IsEmpty());
}

// A trial shows the hero as he will be after the next stage.
TEST_F(LoadoutTest, WhatIsTriedOutIsStrongerForOneRun) {
  own(kLanternBoy);
  own(kGloves, 4);
  // 50 + 6 for the sixth level, on which the next stage begins
  EXPECT_THAT(fighterFor(kGloves), testing::ElementsAre(56, 40, 1000));
  // Level 6 is in the second stage of the gloves, hence 2; back on level 4 it is 1.
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Weapon_Index), 2);

  // 50 + 4 + 10, 40 + 3, 1000 + 200
  EXPECT_THAT(fighterFor(kPaperWings), testing::ElementsAre(64, 43, 1200)) << "lent, on their first level";
  EXPECT_TRUE(DataController::GetWingStatus());
  own(kPaperWings);
  // 50 + 4 + 50, 40 + 7, 1000 + 240
  EXPECT_THAT(fighterFor(kPaperWings), testing::ElementsAre(104, 47, 1240)) << "his own, on their highest";

  // 50 + 4 + 10, 40 + 3, 1000 + 200
  DataController::SaveGameData(false);
  EXPECT_THAT(fighter(), testing::ElementsAre(64, 43, 1200)) << "the trial is over";
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Weapon_Index), 1);
}

TEST_F(LoadoutTest, ARoleWhoComesWithAPackageDuringARunWaitsForTheNextOne) {
  own(kLanternBoy);
  DataController::SaveGameData(false);
  own(kSinger);
  RoleManager::instance->setCurRoleItemID(kSinger);
  // The singer is chosen already, yet the sums are the boy's, 50 + 1, 40 and 1000: with true the
  // role stays as the last call with false has left it.
  EXPECT_THAT(fighterFor(-1), testing::ElementsAre(51, 40, 1000));
  DataController::SaveGameData(false);
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Role_Id), 1);
}

TEST_F(LoadoutTest, ThePetOfARun) {
  own(kLanternBoy);
  DataSaveManger& saved = *DataSaveManger::instance;
  // The pet's place in the table, counted from 0 or -1 for none, then attack, skill power and
  // skin.
  auto pet = [&] {
    return std::vector{GameDataManager::getVali(G_DataType::Pet_ID), saved.GetVal(GameData_Type::pet_Attack),
                       saved.GetVal(GameData_Type::pet_SkillPower), saved.GetVal(GameData_Type::pet_Skin)};
  };
  fighterFor(kLion);
  EXPECT_EQ(pet(), (std::vector{1, 20, 40, 0})) << "lent to a player without a pet";
  EXPECT_EQ(saved.GetValf(GameData_Type::pet_AttackSPeed), 2);
  EXPECT_EQ(PlayerUtils::GetInt("DataSaveMangerpet_Attack", 0), 20) << "under the key of all versions";

  // Nothing here chooses the rabbit, yet once unlocked it has to come along in the next run. Level
  // 7 gives attack 7 and skin 1; the trial then takes it to level 11, where the third stage
  // begins.
  PetManger::instance->getPetAttrsByItemID(kRabbit)->dealSuccess(DealReason::Unlock, 7);
  DataController::SaveGameData(false);
  EXPECT_EQ(pet(), (std::vector{0, 7, 30, 1}));
  fighterFor(kLion);
  EXPECT_EQ(pet(), (std::vector{0, 11, 30, 2})) << "the player's own pet, after its next evolution";

  PetManger::instance->setCurPetID(-1);
  DataController::SaveGameData(false);
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Pet_ID), -1);
}

TEST_F(LoadoutTest, ARefusedPetLeavesWhatWasTriedBefore) {
  own(kLanternBoy);
  fighterFor(kPaperWings);
  // The pet takes the place of the lent wings; dropPetData() has to bring them back.
  ASSERT_TRUE(GameRunPush::initPetData());
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Pet_ID), 0);
  EXPECT_FALSE(DataController::GetWingStatus()) << "one thing at a time is tried";
  GameRunPush::dropPetData();
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Pet_ID), -1);
  EXPECT_TRUE(DataController::GetWingStatus());

  GameRunPush::initPetData();
  // This sets another trial between lending and dropping the pet, and dropping must then not bring
  // back the wings.
  fighterFor(kGloves);
  GameRunPush::dropPetData();
  EXPECT_EQ(*GameRunUI::s_pushItemID, int(kGloves)) << "he has taken them since";
}

// Their bonuses count in runs, also after a restart and without their panels.
TEST_F(LoadoutTest, BackpackAndShipAreThoseOfThePlayer) {
  own(kLanternBoy);
  BackpackManager::instance->setCurBackpackItemID(kBasket);
  ShipManager::instance->setCurrentShipByItemID(kBarge);
  DataController::SaveGameData(false);
  EXPECT_FALSE(BackpackManager::instance->counted()) << "it was looked at, but never bought";
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Ship_ID), 0) << "the first ship belongs to everybody";
  // The choices above are not repeated: they were kept, and count as soon as the items are owned.
  own(kBasket);
  own(kBarge);
  DataController::SaveGameData(false);
  EXPECT_EQ(BackpackManager::instance->counted()->itemID, kBasket);
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Ship_ID), 1);
}

}  // namespace
