// Checks the rules on which code relies in the tables of what a fighter takes along.
#include <set>

#include "core/items/ItemManager.h"
#include "engine/paint/Sprite.h"
#include "engine/storage/Preferences.h"
#include "engine/storage/Resources.h"
#include "services/prices/PayConfigManager.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"
#include "tests/support/GameContent.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/gear/hats/HatManager.h"
#include "ui/gear/outfits/CollocationManager.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/records/MethodHelper.h"
#include "ui/gear/riders/RiderManager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/levelmode/levels/ModelLevelMessage.h"
#include "ui/shop/vip/VIPManager.h"

namespace {

// Tests reach the records through the managers' shared instances, so a test only reads them and
// leaves them as they were loaded. Both members are constructed before the constructor body runs
// and are in place when the managers load.
struct GearTablesTest : EngineTest {
  DataFolder player;
  GameContent content;

  // ItemManager is added to an object before anything else is initialized, because the records are
  // matched with items through ItemManager::instance. Backpacks, ships, hats and companions are
  // used below without a call here. A manager that comes to need Initialize has to be added to
  // this list, or its rows will be missing from everything().
  GearTablesTest() {
    Preferences::open();
    Object::create("items").add<ItemManager>();
    PayConfigManager::instance->Initialize();
    PetManger::instance->Initialize();
    GoldenSkinManger::instance->Initialize();
    SkillManager::instance->Initialize();
    RoleManager::instance->Initialize();
    WingManger::instance->Initialize();
    EquipmentManage::instance->Initialize();
    RiderManager::instance->Initialize();
    VIPManager::instance->Init();
  }

  // Gathers the records of ten managers and then the skills, all seen through IPayData, so that
  // one loop can apply the same rules to every kind. Records are shared with their managers, not
  // copied.
  static std::vector<std::shared_ptr<IPayData>> everything() {
    std::vector<std::shared_ptr<IPayData>> all;
    for (const IManager* manager : std::initializer_list<const IManager*>{
             &*RoleManager::instance, &*EquipmentManage::instance, &*WingManger::instance,
             &*GoldenSkinManger::instance, &*PetManger::instance, &*BackpackManager::instance,
             &*ShipManager::instance, &*HatManager::instance, &*CompanionManager::instance,
             &*RiderManager::instance})
      std::ranges::copy(manager->IData(), std::back_inserter(all));
    // Skills are not listed through IManager here, so they are found from the other side: for each
    // item with the skill tag, the ids 0 to 99 are tried and those that point back to the item are
    // kept. A skill with id 100 or more would not be found. Two skills on one item would both be
    // added, and the test for duplicates would report them.
    for (const auto& item : ItemManager::instance->getItemsByTag(TagString::Skill))
      for (int id = 0; id < 100; ++id)
        if (auto skill = SkillManager::instance->getSkillAttrsBySkillID(id);
            skill && skill->itemID == item->itemId)
          all.push_back(skill);
    return all;
  }
  static bool hasPrice(int id) { return PayConfigManager::instance->getPayConfig(id) != nullptr; }
  // An unknown price counts as 0 coins, so a test that expects more than 0 fails with its message
  // instead of reading through a null pointer.
  static float coins(int id) {
    auto price = PayConfigManager::instance->getPayConfig(id);
    return price ? float(price->priceInCoin) : 0;
  }
};

// Goes both ways: each record must lead to an item, its prices and its bonuses, and each item with
// one of the tags must lead back to a record. Only both together show that the tables match.
TEST_F(GearTablesTest, EachThingHasAnItemPricesAndBonuses) {
  std::set<int> items;
  for (const auto& thing : everything()) {
    int item = thing->Iitem()->itemId;
    EXPECT_TRUE(thing->Iitem()->hasCount()) << item << " is not in the table of items";
    EXPECT_TRUE(items.insert(item).second) << item << " is there twice";
    EXPECT_TRUE(hasPrice(thing->getPayConfigIDUnlock())) << item;
    EXPECT_TRUE(hasPrice(thing->getPayConfigIDQuickUpgrade())) << item;
    // Starts anew for each thing, since prices are compared only within one thing. std::exchange
    // hands over the price of the level before and keeps the present one: 100, 100, 150 passes,
    // while 100, 90 fails on the second level.
    float last = 0;
    for (int level = thing->getMinLevel(); level <= thing->getMaxLevel(); ++level) {
      int price = thing->getPayConfigIDUpgradeByLevel(level);
      EXPECT_GT(coins(price), 0) << item << " on level " << level << ": each step can be paid with coins";
      EXPECT_GE(coins(price), std::exchange(last, coins(price))) << item << " on level " << level;
      // A bonus of 0 or less means that the slot is empty. For others the id of the found record
      // is compared, so another record returned in its place would not pass. The cast to a
      // reference throws if a thing has no IPropertyData, which fails the test as well.
      for (int i = 0; i < 4; ++i) {
        int bonus = dynamic_cast<const IPropertyData&>(*thing).getPropertyDataByLevel(level, i);
        EXPECT_TRUE(bonus <= 0 || AdditionManager::instance->GetAddition(bonus)->id == bonus) << item;
      }
    }
  }
  // A kind added to everything() needs its tag here too, otherwise its items without a row go
  // unnoticed.
  for (const char* tag :
       {TagString::Role, TagString::Equipment, TagString::Wing, TagString::Skin, TagString::Pet,
        TagString::Backpack, TagString::Ship, TagString::Skill, TagString::Hat, TagString::Companion,
        TagString::Rider})
    for (const auto& item : ItemManager::instance->getItemsByTag(tag))
      EXPECT_TRUE(items.contains(item->itemId)) << item->itemId << " has no row";
  for (int level = 1; level <= VIPManager::instance->getMaxLevel(); ++level) {
    int bonus = VIPManager::instance->getMessage(level)->additionId;
    EXPECT_EQ(AdditionManager::instance->GetAddition(bonus)->id, bonus);
  }
}

// Panels sell them by these texts. Several others that the table knows are asked for by nobody.
std::set<std::string> promisesKeptBy(const AdditionItem& bonus) {
  // Writes each text that the numbers of the bonus would justify, and the description has to equal
  // one of them exactly. With bulletNumbers 3 the set holds "炮弹:3发"; the cast to int drops a
  // fraction, so 3.7 gives the same text. A new kind of promise needs its own line here before a
  // panel may use it.
  return {
      fmt::format("金币:+{}", bonus.coinAdd.text()),
      fmt::format("得分:+{}", bonus.scoreAdd.text()),
      fmt::format("幸运:+{}", bonus.luckyAdd),
      fmt::format("命中:+{}", bonus.hitAdd.text()),
      fmt::format("炮弹:{}发", int(bonus.bulletNumbers)),
      fmt::format("每炮:{}金币", bonus.fishCostCoin),
      fmt::format("狂热:{}秒", int(bonus.bulletCrazy))};
}

TEST_F(GearTablesTest, EachBonusBringsWhatItSays) {
  // The number says how many slots are looked at for each owner. All of these must hold a bonus:
  // unlike in the test above, an empty slot is not passed over.
  const std::pair<const IManager*, int> kOwners[] = {
      {&*RoleManager::instance, 2}, {&*BackpackManager::instance, 2}, {&*ShipManager::instance, 4}};
  for (auto [manager, slots] : kOwners)
    for (const auto& thing : manager->IData())
      for (int level = thing->getMinLevel(); level <= thing->getMaxLevel(); ++level)
        for (int slot = 0; slot < slots; ++slot) {
          int id = dynamic_cast<const IPropertyData&>(*thing).getPropertyDataByLevel(level, slot);
          auto bonus = AdditionManager::instance->GetAddition(id);
          EXPECT_TRUE(promisesKeptBy(*bonus).contains(bonus->desc))
              << thing->Iitem()->name << " promises " << bonus->desc;
        }
}

// Loads the table afresh, apart from its manager, and reads the columns through pointers to
// members, so one function serves all row types. Each cell is an expectation of its own, and one
// run therefore names all the sprites that are missing.
template <class Row>
void expectSprites(const char* table, int Row::*key, std::initializer_list<std::string Row::*> columns) {
  ConfigTable<Row> rows(table, key);
  rows.load();
  for (const auto& row : rows.rows())
    for (auto column : columns) EXPECT_TRUE(Sprites::find((*row).*column)) << table << ": " << (*row).*column;
}

TEST_F(GearTablesTest, WhatPanelsShowIsPainted) {
  using Skill = SkillConfig;
  using Level = ModelLevelMessage;
  expectSprites<RoleAttr>("roleAttrs", &RoleAttr::itemID, {&RoleAttr::smallLogo, &RoleAttr::gradeSpriteName});
  expectSprites<EquipmentConfig>(
      "equipmentattrs", &EquipmentConfig::itemID,
      {&EquipmentConfig::smallLogo, &EquipmentConfig::gradeSprite});
  expectSprites<WingConfig>(
      "wingAttrs", &WingConfig::itemID, {&WingConfig::WingIcon, &WingConfig::gradeSpriteName});
  expectSprites<GoldenSkinConfig>(
      "goldSkin", &GoldenSkinConfig::itemID,
      {&GoldenSkinConfig::SkinIcon, &GoldenSkinConfig::gradeSpriteName});
  expectSprites<PetAnimalConfigs>(
      "petConfig", &PetAnimalConfigs::itemID,
      {&PetAnimalConfigs::petIcon, &PetAnimalConfigs::gradeSpriteName});
  expectSprites<BackpackConfig>("BackpackAttrs", &BackpackConfig::itemID, {&BackpackConfig::gradeSprite});
  expectSprites<HatConfig>("HatAttrs", &HatConfig::itemID, {&HatConfig::gradeSprite});
  expectSprites<CompanionConfig>("CompanionAttr", &CompanionConfig::itemID, {&CompanionConfig::headIcon});
  // Items have no column to check here. Their sprite name comes from MethodHelper, so the test
  // asks for it in the same way.
  for (const auto& item : ItemManager::instance->getItems())
    EXPECT_TRUE(Sprites::find(MethodHelper::getItemSpriteName(item->itemId))) << item->name;
  expectSprites<Skill>(
      "skillConfig", &Skill::skillID,
      {&Skill::normalSkillName, &Skill::highSkillName, &Skill::gameSkillSprite, &Skill::gameSkillIcon,
       &Skill::gradeSpriteName});
  expectSprites<Level>("ModelLevelData", &Level::levelID, {&Level::iconSpriteName});
}

TEST_F(GearTablesTest, TheMapHasLevelsWithoutGapsAndThreeMore) {
  ConfigTable<ModelLevelMessage> levels("ModelLevelData", &ModelLevelMessage::levelID);
  levels.load();
  std::vector<int> ids, expected;
  for (const auto& level : levels.rows()) {
    ids.push_back(level->levelID);
    // These rows are loaded without a manager, so the test calls analyzeData itself before it asks
    // for the lists of stars and rewards.
    level->analyzeData();
    EXPECT_EQ(level->getStarCondition().size(), 3u) << level->levelID;
    EXPECT_TRUE(level->getStarReward().size() == 3 && level->getVIPReward().size() == 3) << level->levelID;
    EXPECT_TRUE(level->Unit.find("{0}") != std::string::npos && !level->targetDescription.empty())
        << level->levelID;
    // Levels of type 3 need a time limit above 0; for the other types any limit is accepted.
    EXPECT_TRUE(level->levelType != 3 || level->limitTime > 0) << level->levelID;
  }
  // With 103 rows the ids must be 1 to 100 and then -1, 501 and 502, in just this order, because
  // whole vectors are compared. The size is made an int before 3 is taken away, so a table of
  // fewer rows gives a negative bound and no wrap to a huge number.
  for (int id = 1; id <= int(ids.size()) - 3; ++id) expected.push_back(id);
  for (int special : {-1, 501, 502}) expected.push_back(special);
  EXPECT_EQ(ids, expected);
}

TEST_F(GearTablesTest, EachRoleHasAllThatBelongsToHim) {
  int place = 0;
  for (const auto& role : RoleManager::instance->GetRoleAttrs()) {
    // The place still counts from 0 here, and the next line raises it. For the third role this
    // means item 102, showIndex 3, weapon 856 and weapon model 952. Each role owns three weapon
    // ids in a row, hence the factor 3. Moving these lines changes what they check.
    EXPECT_EQ(role->itemID, 100 + place);
    EXPECT_EQ(role->showIndex, ++place);
    EXPECT_EQ(role->weaponID, 850 + 3 * (place - 1));
    EXPECT_EQ(role->weaponModelID, 949 + place);
    EXPECT_TRUE(PetManger::instance->getPetAttrsByItemID(role->pushPetID)) << place;
    // Wings and armour are looked up by place and not by the ids of the role, so a shifted row
    // shows up when the ids are compared.
    auto wings = WingManger::instance->getWingAttrsByItemIDByIndex(place);
    auto armour = GoldenSkinManger::instance->getSkinbyShowIndex(place);
    ASSERT_TRUE(wings && armour) << place;
    EXPECT_EQ(wings->itemID, role->wingID);

    ASSERT_GE(role->skillInfoIds.size(), 4u) << "the fourth needs energy";
    ASSERT_GE(role->pkSkillInfoIds.size(), 1u);
    for (const NumberList& skills : {role->skillInfoIds, role->pkSkillInfoIds})
      for (int id : skills) EXPECT_TRUE(SkillManager::instance->getSkillAttrsBySkillID(id)) << id;

    // Wings and armour are read on all levels of the role, so their values must hold for as many
    // levels as he has. Blood may reach bloodMax but not pass it.
    for (int level = 1; level <= role->maxLevel; ++level)
      for (const FighterRecord* part : std::initializer_list<const FighterRecord*>{&*role, &*wings, &*armour})
        EXPECT_TRUE(
            part->getBloodDataByLevel(level) > 0 && part->getAttackDataByLevel(level) > 0 &&
            part->getDefenseDataByLevel(level) > 0 && part->getBloodDataByLevel(level) <= part->bloodMax)
            << part->itemID << " on level " << level;
  }
}

// The levels of a line go on from one weapon to the next, and so does the attack.
TEST_F(GearTablesTest, EachRoleHasALineOfThreeWeapons) {
  for (const auto& role : RoleManager::instance->GetRoleAttrs()) {
    // Declared outside the loop over stages so that it carries over: if the first weapon ends with
    // attack 40, the second has to begin above 40.
    int attack = 0;
    for (int stage = 0; stage < 3; ++stage) {
      auto weapon = EquipmentManage::instance->getEquipmentByItemID(role->weaponID + stage);
      ASSERT_TRUE(weapon);
      EXPECT_EQ(weapon->index, role->showIndex);
      // Stages count from 0 here and in getWeaponNameByStep, but getWeaponStepLv counts from 1.
      EXPECT_EQ(weapon->getWeaponStepLv(), stage + 1);
      EXPECT_EQ(weapon->getWeaponNameByStep(stage), weapon->Iitem()->name);
      for (int level = weapon->minLevel; level <= weapon->maxLevel; ++level)
        EXPECT_GT(
            weapon->getAttackDataByLevel(level), std::exchange(attack, weapon->getAttackDataByLevel(level)));
      EXPECT_TRUE(
          hasPrice(weapon->getPayConfigIDEvolution()) && hasPrice(weapon->getPayConfigIDSuperEvolution()));
    }
    // By now attack holds the value of the third weapon on its last level, and attackMax of the
    // first weapon must already name it.
    EXPECT_EQ(EquipmentManage::instance->getEquipmentByItemID(role->weaponID)->attackMax, attack);
  }
}

TEST_F(GearTablesTest, PetsAttackAndHaveASkill) {
  for (int place = 1; place <= PetManger::instance->getPetCount(); ++place) {
    auto pet = PetManger::instance->getPetAttrsByItemIDByIndex(place);
    ASSERT_TRUE(pet) << place;
    // Places begin with 1, so the first pet is item 31.
    EXPECT_EQ(pet->itemID, 30 + place);
    auto skill = SkillManager::instance->getSkillAttrsBySkillID(pet->skillID);
    ASSERT_TRUE(skill) << place;
    EXPECT_EQ(pet->quickUpgradePayConfigIdList.count(), 3) << place;
    for (int i = 0; i < 3; ++i) EXPECT_TRUE(hasPrice(pet->getQuickUpgradePayConfigID(i))) << place;
    for (int level = 1; level <= pet->maxLevel; ++level) {
      EXPECT_GT(pet->getAttackSpeedDataByLevel(level), 0) << place;
      // The pet and its skill keep this number in separate records, so a change to one has to be
      // made in the other.
      EXPECT_EQ(pet->getSkillPowerDataByLevel(level), skill->getAttackDataByLevel(level)) << "on its card";
    }
  }
}

TEST_F(GearTablesTest, CompanionsHaveASkillAndStarsOnEveryLevel) {
  for (int place = 1; place <= CompanionManager::instance->getCount(); ++place) {
    auto companion = CompanionManager::instance->getCompanionByIndex(place);
    ASSERT_TRUE(companion) << place;
    EXPECT_TRUE(SkillManager::instance->getSkillAttrsBySkillID(companion->skillID)) << place;
    for (int level = 1; level <= companion->maxLevel; ++level)
      EXPECT_GT(companion->getStarNumberByLevel(level), 0) << place << " on level " << level;
  }
}

// Otherwise nobody would buy it, or everybody would buy it for one of its things.
TEST_F(GearTablesTest, ASetIsCheaperThanItsThings) {
  auto price = [](int id) { return PayConfigManager::instance->getPayConfig(id); };
  // Only coins and diamonds count: 200 coins and 3 diamonds are worth 350. An unknown price is
  // worth 0.
  auto worth = [&](int id) {  // in coins
    constexpr int kDiamond = 50;
    return price(id) ? price(id)->priceInCoin + kDiamond * price(id)->priceInDiamond : 0;
  };
  for (const auto& set : CollocationManager::instance->all()) {
    // There is room for three things and the binding below reads all three, so a set has to name
    // exactly three. A thing that no record owns keeps the 0 and fails the check after the search.
    int prices[3], place = 0;
    for (int item : set->items()) {
      prices[place] = 0;
      for (const auto& thing : everything())
        if (thing->Iitem()->itemId == item) prices[place] = worth(thing->getPayConfigIDUnlock());
      EXPECT_GT(prices[place++], 0) << item;
    }
    auto [a, b, c] = prices;
    // With things for 100, 300 and 200 coins, the first two together must cost at least 300 and
    // less than 400, and all three at least 300 and less than 600.
    const struct {
      int price, things, dearest;
    } kCases[] = {
        {set->priceAB, a + b, std::max(a, b)},
        {set->priceAC, a + c, std::max(a, c)},
        {set->priceBC, b + c, std::max(b, c)},
        {set->priceAll, a + b + c, std::max({a, b, c})}};
    for (const auto& one : kCases)
      EXPECT_TRUE(worth(one.price) < one.things && worth(one.price) >= one.dearest)
          << set->itemID << " with price " << one.price;
  }
}

TEST_F(GearTablesTest, SkillsCanBeUsedAgainAndSomeAreGivenAtFirst) {
  for (int id : {0, 3, 6, 9, 10, 12, 13})
    EXPECT_TRUE(SkillManager::instance->getSkillAttrsBySkillID(id)) << id;
  // Ids run from 0, and the loop ends at the first id without a skill, so skills have to be
  // numbered without gaps to be reached.
  for (int id = 0; auto skill = SkillManager::instance->getSkillAttrsBySkillID(id); ++id)
    for (int level = 1; level <= skill->maxLevel; ++level) {
      EXPECT_TRUE(skill->getCDTimeDataByLevel(level) > 0 && skill->getAttackDataByLevel(level) > 0) << id;
      EXPECT_EQ(skill->getAttackUIDataByLevel(level), skill->getAttackDataByLevel(level)) << "on panels";
    }
}

}  // namespace
