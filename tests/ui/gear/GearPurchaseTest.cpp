// What the player gets for what he has paid, with the tables of the game.
#include "core/items/ItemManager.h"
#include "engine/storage/Preferences.h"
#include "tests/support/DataFolder.h"
#include "tests/support/PanelTest.h"
#include "ui/flow/DataController.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/hats/HatManager.h"
#include "ui/gear/outfits/CollocationManager.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/weapons/FightAddManger.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/hud/pieces/UITextAdd.h"

namespace {

using enum DealReason;
using testing::ElementsAre;
using testing::IsEmpty;

constexpr int kTicket = 2001;  // for the wheel

// Loads the gear managers on a player's folder of their own and lets tests report purchases
// through dealSuccess, as a payment would. What came of it is read from the items and from the
// tips on the screen.
struct GearPurchaseTest : PanelTest {
  // Members are built before the constructor's body runs, so the folder exists when Preferences
  // opens.
  DataFolder player;

  GearPurchaseTest() {
    Preferences::open();
    Object::create("items").add<ItemManager>();
    PetManger::instance->Initialize();
    GoldenSkinManger::instance->Initialize();
    SkillManager::instance->Initialize();
    RoleManager::instance->Initialize();
    WingManger::instance->Initialize();
    EquipmentManage::instance->Initialize();
  }

  static int count(int id) { return ItemManager::instance->GetItem(id)->Count(); }
  static int level(int id) { return ItemManager::instance->GetItem(id)->Level(); }
  static void give(int id, int count = 1) { ItemManager::instance->AddItem(id, count); }
  // What the player was told since the last call.
  std::vector<std::string> tips() {
    std::vector<std::string> texts;
    for (const Ref<Object>& tip : UIManager::instance->AlertTipPanel->children())
      texts.push_back(tip->getBelow<Text>()->text());
    // Old tips stay in the panel, so those already seen are cut from the front. With 1 seen and 3
    // there now, the last two are returned and tipsSeen becomes 3. The size is taken before
    // anything is erased.
    texts.erase(texts.begin(), texts.begin() + std::exchange(tipsSeen, int(texts.size())));
    return texts;
  }
  int tipsSeen = 0;
};

TEST_F(GearPurchaseTest, EachKindIsUnlockedAndRaised) {
  const struct {
    std::shared_ptr<IPayData> thing;
    const char* name;
    bool isAnnounced;
  } kCases[] = {
      {RoleManager::instance->getRoleAttr(2), "石敢", true},
      {WingManger::instance->getWingAttrsByItemIDByIndex(3), "铁翼", true},
      {GoldenSkinManger::instance->getSkinbyShowIndex(3), "石敢·金甲", true},
      {SkillManager::instance->getSkillAttrsBySkillID(15), "风雷变", true},
      {EquipmentManage::instance->getEquipmentByIndex(6), "石槌", true},
      {BackpackManager::instance->getBackpackConfigByIndex(3), "木匣", true},
      {ShipManager::instance->getShipConfigByIndex(2), "乌篷船", false},
  };
  for (const auto& one : kCases) {
    int id = one.thing->Iitem()->itemId;
    EXPECT_FALSE(one.thing->isGet()) << one.name;
    // Two are handed out on purpose, so that the purchase has to bring the count back to 1.
    give(id, 2);
    one.thing->dealSuccess(Unlock, 2);
    EXPECT_EQ(count(id), 1) << one.name << ": nobody has two of a kind";
    EXPECT_EQ(level(id), 2) << one.name;
    if (one.isAnnounced)
      EXPECT_THAT(tips(), ElementsAre(std::string("恭喜您解锁 ") + one.name));
    else
      EXPECT_THAT(tips(), IsEmpty()) << one.name;
    one.thing->dealSuccess(Upgrade, 3);
    EXPECT_EQ(level(id), 3) << one.name;
    EXPECT_THAT(tips(), IsEmpty());
    one.thing->dealSuccess(QuickUpgrade, 5);
    EXPECT_EQ(level(id), 5) << one.name;
    // Both late answers carry level 1, below the 5 already reached. A level may rise through a
    // purchase but not fall.
    for (DealReason late : {Upgrade, Unlock}) one.thing->dealSuccess(late, 1);
    EXPECT_EQ(level(id), 5) << one.name << ": a payment that was answered late takes nothing away";
    // Takes away whatever was announced meanwhile, because the next thing expects its own tip
    // alone.
    tips();
  }
}

TEST_F(GearPurchaseTest, ARoleBringsGiftsAndTheSkillsOfItsLevel) {
  auto role = RoleManager::instance->getRoleAttr(101);
  std::vector<int> skills;
  for (int id : role->skillInfoIds)
    skills.push_back(SkillManager::instance->getSkillAttrsBySkillID(id)->itemID);
  // The counts stand in the order of the role's skillInfoIds, so the lists below show which skills
  // have arrived.
  auto owned = [&] {
    std::vector<int> counts;
    for (int item : skills) counts.push_back(count(item));
    return counts;
  };
  role->dealSuccess(Unlock, 1);
  EXPECT_THAT(owned(), ElementsAre(1, 0, 0, 0));
  // Level 2 brings the second skill and a ticket.
  role->dealSuccess(Upgrade, 2);
  EXPECT_THAT(owned(), ElementsAre(1, 1, 0, 0));
  EXPECT_EQ(count(kTicket), 1);
  // The same level reported again must not bring a second ticket.
  role->dealSuccess(Upgrade, 2);
  EXPECT_EQ(count(kTicket), 1) << "a gift comes once";
  tips();
  role->dealSuccess(QuickUpgrade, 5);
  // A jump from level 2 to 5 must also bring what the levels in between would have given.
  EXPECT_THAT(owned(), ElementsAre(1, 1, 1, 1));
  EXPECT_THAT(tips(), ElementsAre("恭喜您一键升级成功 小鹂"));
  role->dealSuccess(Upgrade, 99);
  EXPECT_EQ(level(101), 99) << "there is no bonus so high, and the purchase counts";

  // UnlockAll sells the skills without the role: all four arrive, named in a single tip, while the
  // role itself stays locked.
  RoleManager::instance->getRoleAttr(102)->dealSuccess(UnlockAll, 1);
  EXPECT_THAT(tips(), ElementsAre("恭喜您获得 石鼓震\n获得 滚石撞\n获得 千斤坠\n获得 山崩"));
  EXPECT_FALSE(RoleManager::instance->getRoleAttr(102)->isGet());
  EXPECT_TRUE(RoleManager::instance->getRoleAttr(102)->isGetAllSkill());
  RoleManager::instance->getRoleAttr(101)->dealSuccess(UnlockAll, 1);
  EXPECT_THAT(owned(), ElementsAre(1, 1, 1, 1)) << "he had them already";
  tips();
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(GearPurchaseTest, AnEvolvedWeaponTakesThePlaceOfTheOneBefore) {
  auto role = RoleManager::instance->getRoleAttr(101);
  // The role already names 853 as its weapon before the test hands it out.
  EXPECT_EQ(role->getCurWeaponItemID(), 853);
  give(853);
  auto weapon = role->getWeaponByItemID();
  weapon->dealSuccess(Evolution, weapon->getEvolutionMaxLevel());
  // Evolving completes the old weapon at level 5, adds the next of its line and makes that the
  // role's current one.
  EXPECT_EQ(role->getCurWeaponItemID(), 854);
  EXPECT_EQ(level(853), 5);
  EXPECT_EQ(count(854), 1);
  auto evolved = EquipmentManage::instance->getNextEquipmentItemID(weapon);
  EXPECT_EQ(evolved->getWeaponStepLv(), 2);
  // The new weapon's first level must beat the old one's last, so that evolving is no loss.
  EXPECT_GT(evolved->getAttackDataByLevel(1), weapon->getAttackDataByLevel(5));

  // Whichever of the line is bought, the owner's line goes on.
  evolved->dealSuccess(SuperEvolution, evolved->getSuperEvolutionMaxLevel());
  EXPECT_EQ(role->getCurWeaponItemID(), 855);
  EXPECT_EQ(level(854), 10);
  EXPECT_TRUE(EquipmentManage::instance->getEquipmentByItemID(855)->isGet());
  // The last weapon of a line has no successor and is returned itself, so callers get no null
  // here.
  EXPECT_EQ(
      EquipmentManage::instance->getNextEquipmentItemID(EquipmentManage::instance->getEquipmentByItemID(855))
          ->itemID,
      855);
  // This repeats the first evolution after the line has moved on to 855. It must not put 854 back
  // into the role's hand.
  weapon->dealSuccess(Evolution, weapon->getEvolutionMaxLevel());
  EXPECT_EQ(role->getCurWeaponItemID(), 855) << "the first payment was answered last";

  // No screen lets the player choose a weapon, so one that was bought at once is used at once.
  auto other = RoleManager::instance->getRoleAttr(100);
  EXPECT_EQ(other->getCurWeaponItemID(), 850);
  EquipmentManage::instance->getEquipmentByItemID(852)->dealSuccess(Unlock, 11);
  EXPECT_EQ(other->getCurWeaponItemID(), 852);
  // Buying the third weapon directly completes the second at level 10, as if the line had been
  // climbed step by step.
  EXPECT_EQ(level(851), 10);
  // Buying the second one afterwards must not take the place of the better weapon in use.
  EquipmentManage::instance->getEquipmentByItemID(851)->dealSuccess(Unlock, 6);
  EXPECT_EQ(other->getCurWeaponItemID(), 852);
}

TEST_F(GearPurchaseTest, APetGoesAlongAtOnceAndItsSkillGrowsWithIt) {
  PetManger& pets = *PetManger::instance;
  // -1 means that no pet goes along yet.
  EXPECT_EQ(pets.curPetID(), -1);
  auto pet = pets.getPetAttrsByItemIDByIndex(2);
  int skill = SkillManager::instance->getSkillAttrsBySkillID(pet->skillID)->itemID;
  pet->dealSuccess(Unlock, 1);
  EXPECT_EQ(pets.curPetID(), 32);
  EXPECT_THAT(tips(), ElementsAre("恭喜您解锁 石狮崽", "出战成功!"));
  EXPECT_EQ(count(skill), 1);
  // The steps build on each other. The first quick upgrade asks for 15 but stops at 6. Only after
  // the super evolution to 11 does the same request reach 15. A reason that does not concern
  // levels changes nothing, even with a lower level.
  const struct {
    DealReason reason;
    int toLevel, level;
  } kSteps[] = {
      {Upgrade, 2, 2},
      {QuickUpgrade, 15, 6},
      {SuperEvolution, 11, 11},
      {QuickUpgrade, 15, 15},
      {Other, 3, 15}};
  for (auto [reason, toLevel, expected] : kSteps) {
    pet->dealSuccess(reason, toLevel);
    EXPECT_EQ(level(32), expected);
    // The skill is an item of its own, so its level has to be raised together with the pet's.
    EXPECT_EQ(level(skill), expected);
  }
}

TEST_F(GearPurchaseTest, WhatIsWornIsPutOnWhereverItWasBought) {
  const BackpackManager& backpacks = *BackpackManager::instance;
  backpacks.getBackpackConfigByIndex(4)->dealSuccess(Unlock, 1);
  EXPECT_EQ(backpacks.getCurBackpackItemID(), 503);

  // The set is bought as item 600, which is also its hat. It brings a backpack too, and that one
  // takes the place of the 503 just put on.
  auto set = CollocationManager::instance->getCollocationByBuyItemID(600);
  set->dealSuccess(Unlock, set->getMinLevel());
  EXPECT_EQ(HatManager::instance->getCurHatItemID(), 600);
  EXPECT_EQ(backpacks.getCurBackpackItemID(), 500);
}

TEST_F(GearPurchaseTest, ANumberRisesToTheNewFightingPower) {
  FightAddManger& rising = Object::create("menu").add<FightAddManger>();
  Object& number = Object::createInactive("number");
  rising.m_textAdd = number.add<UITextAdd>();
  rising.m_textAdd->m_text = number.add<Text>();
  // The weights turn blood, attack and defence into one power. Defence weighs 0 here and so is
  // missing from the sum below.
  Object::create("game").add<DataController>().fightAdd = {
      .bloodAddition = 0.25f, .attackAddition = 2.5f, .defenseAddition = 0};

  auto armour = GoldenSkinManger::instance->getSkinbyShowIndex(1);
  armour->dealSuccess(Unlock, 1);
  // Unlocking shows no number, while the upgrade that follows does.
  EXPECT_FALSE(number.isActive());
  armour->dealSuccess(Upgrade, 2);
  EXPECT_TRUE(number.isActive());
  stepFor(1.5f);
  // Dividing by 4 is the weight 0.25, and times 5 / 2 is 2.5. Whole numbers are used, so each part
  // loses its fraction before the sum.
  int power = armour->getBloodDataByLevel(2) / 4 + armour->getAttackDataByLevel(2) * 5 / 2;
  EXPECT_EQ(rising.m_textAdd->m_text->text(), toText(power));

  BackpackManager::instance->getBackpackConfigByIndex(1)->dealSuccess(Upgrade, 2);
  // The number would have had time to change, so the old text shows that the backpack's upgrade
  // was passed over.
  stepFor(1.5f);
  EXPECT_EQ(rising.m_textAdd->m_text->text(), toText(power)) << "a backpack does not fight";

  auto weapon = EquipmentManage::instance->getEquipmentByItemID(850);
  weapon->dealSuccess(Upgrade, 2);
  stepFor(1.1f);
  // A weapon shows the fighting value from its own table, not a sum made with the weights.
  EXPECT_EQ(rising.m_textAdd->m_text->text(), toText(weapon->getFightingValueDataByLevel(2)));
}

}  // namespace
