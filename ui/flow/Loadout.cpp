/*
 * Adds up what the hero takes along and writes it where the scene of the run reads it. `of` begins
 * with the role and lets the weapon, wings, golden armour and pet follow; a part that is missing
 * adds nothing. The pet's values stay apart from the hero's sums. `save` then stores the pet, the
 * hero, and the backpack and ship in use, and at the end tells `WQUIInterface` about the role.
 */
#include "ui/flow/Loadout.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "core/saved/Saved.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"

namespace {

constexpr int kLastStep = 3;

Saved<int> savedWings{"wing", Store::Scrambled};

// Where the next stage begins; in the last stage, where it ends.
int nextStage(int level, int first, int second, int last) {
  // With the limits 10, 20 and 30, level 9 leads to 10, level 10 to 20, and level 20 or more to
  // 30.
  return level < first ? first : level < second ? second : last;
}

// The item in use. Panels also choose what they only show.
int ownedCurrent(const IManager& manager, int otherwise) {
  auto current = GameHelper::getDataCurrent(manager);
  return current && current->isGet() ? current->Iitem()->itemId : otherwise;
}

std::string tagOf(int item) {
  // -1 means no item, so the manager is not asked for one.
  return item == -1 ? "" : ItemManager::instance->GetItem(item)->tag;
}

}  // namespace

Loadout Loadout::ofPlayer() {
  return of(*RoleManager::instance->current(), -1);
}

Loadout Loadout::ofFighter(int trialItem) {
  return of(*RoleManager::instance->fighting(), trialItem);
}

Loadout Loadout::of(const RoleAttr& role, int trialItem) {
  std::string trial = tagOf(trialItem);
  Loadout loadout;
  loadout.role = RoleManager::getOldRoleID(role.itemID);
  loadout.add(role, GameHelper::getLevel(role));
  // For the weapon and the wings only the kind of the trial item counts: the role's own ones are
  // raised. A pet is passed on as an item, because a player without one takes exactly that pet.
  loadout.takeWeapon(role, trial == TagString::Equipment);
  loadout.takeWing(role, trial == TagString::Wing);
  loadout.takeGoldenArmour(role);
  loadout.takePet(trial == TagString::Pet ? trialItem : -1);
  return loadout;
}

// A cell without values reads as -1, and adds nothing.
void Loadout::add(const FighterRecord& part, int level) {
  attack += std::max(part.getAttackDataByLevel(level), 0);
  defence += std::max(part.getDefenseDataByLevel(level), 0);
  health += std::max(part.getBloodDataByLevel(level), 0);
}

void Loadout::takeWeapon(const RoleAttr& attr, bool isTrial) {
  auto carried = EquipmentManage::instance->getEquipmentByItemID(attr.getCurWeaponItemID());
  // Without a weapon the defaults stay: item 0 and step 1.
  if (!carried) return;
  int level = GameHelper::getLevel(*carried);
  weapon = carried->itemID;
  weaponStep = carried->getWeaponStepLv();
  if (isTrial) {
    // A stage begins one level after its limit. With the limits 10 and 20 and a maximum of 30,
    // level 10 is raised to 11, level 11 to 21, and level 21 to 30.
    level = nextStage(level, carried->evolutionStep1Lv + 1, carried->evolutionStep2Lv + 1, carried->maxLevel);
    weaponStep = std::min(weaponStep + 1, kLastStep);
  }
  // A weapon adds attack alone, so `add` is not used here.
  attack += std::max(carried->getAttackDataByLevel(level), 0);
}

void Loadout::takeWing(const RoleAttr& attr, bool isTrial) {
  auto wing = WingManger::instance->getWingAttrsByItemID(attr.wingID);
  // On trial the hero has wings even if he owns none. If the role has no wing record, they add no
  // values.
  hasWing = isTrial || (wing && wing->isGet());
  if (!wing || !hasWing) return;
  // Owned wings are tried out at their highest level, others at the level they have now.
  add(*wing, isTrial && wing->isGet() ? wing->getMaxLevel() : GameHelper::getLevel(*wing));
}

void Loadout::takeGoldenArmour(const RoleAttr& attr) {
  auto armour = GoldenSkinManger::instance->getSkinAttrsByItemIDByIndex(attr.showIndex);
  if (!armour || !armour->isGet()) return;
  add(*armour, GameHelper::getLevel(*armour));
  // The armour's values count in any case; this setting decides only whether it is seen.
  showsGoldenArmour = GoldenSkinManger::s_isShowGoldSkin();
}

// Whoever has a pet tries that one out as it will be after its next evolution.
void Loadout::takePet(int trialItem) {
  PetManger& pets = *PetManger::instance;
  auto own = pets.current();
  // The player's own pet goes first. The trial pet is taken only by those without one, and then at
  // its present level.
  auto taken = own ? own : pets.getPetAttrsByItemID(trialItem);
  if (!taken) return;
  int level = GameHelper::getLevel(*taken);
  // Evolution steps count from 1 and skins from 0, so step 1 has skin 0.
  pet.skin = taken->getPetEvolutionStep() - 1;
  if (own && trialItem != -1) {
    level =
        nextStage(level, own->getEvolutionMaxLevel(), own->getSuperEvolutionMaxLevel(), own->getMaxLevel());
    pet.skin = kLastStep - 1;
  }
  // `Pet1` becomes 0, which leaves -1 free for no pet.
  pet.number = taken->itemID - ItemID::Pet1;
  pet.attack = taken->getAttackDataByLevel(level);
  pet.attackSpeed = taken->getAttackSpeedDataByLevel(level);
  pet.skillPower = taken->getSkillPowerDataByLevel(level);
}

bool Loadout::hadWings() {
  return savedWings != 0;
}

void Loadout::savePet() const {
  if (pet.number >= 0) {
    DataSaveManger& saved = *DataSaveManger::instance;
    saved.SetVal(GameData_Type::pet_Attack, pet.attack);
    saved.SetValf(GameData_Type::pet_AttackSPeed, pet.attackSpeed);
    saved.SetVal(GameData_Type::pet_SkillPower, pet.skillPower);
    saved.SetVal(GameData_Type::pet_Skin, pet.skin);
  }
  // Written without a pet, too. The four values above then keep what was saved earlier, and the -1
  // here tells that there is none.
  GameDataManager::setVal(G_DataType::Pet_ID, pet.number);
}

void Loadout::save() const {
  using Data = GameDataManager;
  savePet();
  Data::setVal(G_DataType::Weapon_Id, weapon);
  Data::setVal(G_DataType::Weapon_Index, weaponStep);
  savedWings = hasWing ? 1 : 0;
  Data::setVal(G_DataType::Role_Id, role);
  Data::setVal(G_DataType::Role_Attack, attack);
  Data::setVal(G_DataType::Role_Defense, defence);
  Data::setVal(G_DataType::Health, health);
  // The hero begins with full health, so both get the same sum.
  Data::setVal(G_DataType::Health_Max, health);
  Data::setVal(G_DataType::Skin_Index, showsGoldenArmour ? 1 : 0);

  // Their bonuses count in the run, too.
  BackpackManager::instance->syncBackpackByItemID(ownedCurrent(*BackpackManager::instance, -1));
  // Ships are stored as the distance from the free one. Without a ship of his own the player gets
  // `kFree`, which is stored as 0.
  Data::setVal(
      G_DataType::Ship_ID, ownedCurrent(*ShipManager::instance, ShipConfig::kFree) - ShipConfig::kFree);

  // All saved values are written by now, so without the facade only its own settings are left out.
  if (!WQUIInterface::instance) return;
  WQUIInterface& facade = *WQUIInterface::instance;
  // `role` counts from 0 while the facade takes an item, so 0 becomes `Role1`.
  facade.SelectRole(ItemID::Role1 + role);
  facade.IsTestPet = false;
  facade.DisCheck = 1;
  facade.IsPre1000 = true;
}
