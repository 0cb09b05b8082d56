/*
 * One table row per kind of item tells the panels which models it has, where they stand, how they
 * sound and which acts they perform. Callers go from an item through `of` to its row, then read
 * the fields directly or ask `recordOf` and `placeOn`, which cope with fields that a row leaves
 * out. The rows hold only pointers to functions and to members of `UIModelHelper`, so one table
 * serves every view, and the view is supplied when a place is read. Managers, page and game mode
 * are looked up at the time of the call, so nothing here has to be refreshed when they change.
 */
#include "ui/figures/FigureKind.h"

#include "core/data/GameDataManager.h"
#include "core/items/TagString.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/DataController.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/gear/hats/HatManager.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"

namespace {

// Gives each manager class a plain function of the one type that `records` can hold.
template <class Manager>
const IManager& all() {
  // Read at each call and not when the table is built, so the manager need only exist by the time
  // a record is asked for.
  return *Manager::instance;
}

// Weapons sound like the one that their role carries.
void playWeaponSound(int number) {
  // The number counts from `Weapon_Start`, as `maker` of the row says, so adding it back gives the
  // item again: 3 becomes `Weapon_Start` + 3, and the role is found by that.
  auto role = RoleManager::instance->getRoleAttrsByWeaponModelID(int(ItemIDCustom::Weapon_Start) + number);
  // On the pages with offers the sound is the same for all weapons and needs no role. Elsewhere it
  // is chosen by the weapon that the role has now, counted from `Equip_Start`; without a role
  // there is silence.
  if (DataController::DistinguishPayUI())
    MusicManager::PlayEquipmentOnly();
  else if (role)
    MusicManager::PlayEquipmentSelect(role->getCurWeaponItemID() - int(ItemIDCustom::Equip_Start));
}

// Designated initializers must follow the order of the fields in `FigureKind`, or the table
// doesn't compile. What a row leaves out keeps its default, and users test for that: without
// `records` there is no record, without `wornOn` the thing has a model of its own, without
// `present` it stands still. Only `effect` has a default that is a real place,
// `roleUpgradePosInfo`, which the row for roles relies on. `place` has to be in every row, because
// `placeOn` falls back to it unchecked.
const FigureKind kKinds[] = {
    {.tag = TagString::Role,
     .maker = ItemIDCustom::Role1,
     .records = all<RoleManager>,
     .place = &UIModelHelper::rolePos,
     .inDuels = &UIModelHelper::pkRolePos,
     .selected = MusicManager::PlayerRoleSelect,
     .unlocked = MusicManager::PlayRoleUnlock,
     .upgraded = MusicManager::PlayUpgradeRole,
     .present = FigureActs::presentRole,
     .levelUp = FigureActs::levelUpRole,
     .background = &UIModelHelper::m_backgroundRole,
     .backgroundPlace = &UIModelHelper::m_vec3Role},
    {.tag = TagString::Pet,
     .maker = ItemIDCustom::Pet,
     .records = all<PetManger>,
     .place = &UIModelHelper::petPos,
     .inOffers = &UIModelHelper::payPetPos,
     .effect = &UIModelHelper::petUpgradePosInfo,
     .selected = MusicManager::PlaySelectPet,
     .unlocked = MusicManager::PlayPetUnlock,
     .upgraded = MusicManager::PlayUpgradePet,
     .present = FigureActs::presentPet,
     .levelUp = FigureActs::levelUpPet,
     .demonstrate = &WQUIInterface::PreviewScenes_playPetSkill,
     .background = &UIModelHelper::m_backgroundPet,
     .backgroundPlace = &UIModelHelper::m_vec3Pet},
    {.tag = TagString::Wing,
     .maker = ItemIDCustom::Wing_Start,
     .records = all<WingManger>,
     .place = &UIModelHelper::wingPos,
     .inOffers = &UIModelHelper::payWingPos,
     .effect = &UIModelHelper::wingUpgradePosInfo,
     .selected = MusicManager::PlaySelectWing,
     .unlocked = MusicManager::PlayWingUnlock,
     .upgraded = MusicManager::PlayWingUpgrade,
     .present = FigureActs::presentWing,
     .levelUp = FigureActs::levelUpWing,
     .demonstrate = &WQUIInterface::PreviewScenes_playSkill},
    {.tag = TagString::WingModel,
     .maker = ItemIDCustom::WingModel_Start,
     .place = &UIModelHelper::wingModelPos},
    // A role with his weapon.
    {.tag = TagString::Weapon,
     .maker = ItemIDCustom::Weapon_Start,
     .place = &UIModelHelper::equipmentPos,
     .inOffers = &UIModelHelper::payEquipmentPos,
     .inDuels = &UIModelHelper::pkEquipmentPos,
     .inOffersOfDuels = &UIModelHelper::pkPayEquipmentPos,
     .effect = &UIModelHelper::weaponUpgradePosInfo,
     .selected = playWeaponSound,
     .unlocked = MusicManager::PlayEquipmentUnlock,
     .upgraded = MusicManager::PlayEquipmentUpgrade,
     .present = FigureActs::presentWeapon,
     .levelUp = FigureActs::levelUpWeapon,
     .demonstrate = &WQUIInterface::PreviewScenes_playWeapon,
     .background = &UIModelHelper::m_backgroundEquipment,
     .backgroundPlace = &UIModelHelper::m_vec3Equipment},
    // The weapon alone.
    {.tag = TagString::Equipment,
     .maker = ItemIDCustom::Equip_Start,
     .records = all<EquipmentManage>,
     .place = &UIModelHelper::weaponPos,
     .effect = &UIModelHelper::weaponUpgradePosInfo,
     .unlocked = MusicManager::PlayEquipmentUnlock,
     .upgraded = MusicManager::PlayEquipmentUpgrade,
     .present = FigureActs::presentEquipment,
     .levelUp = FigureActs::levelUpEquipment},
    {.tag = TagString::Skin,
     .maker = ItemIDCustom::Skin_Start,
     .records = all<GoldenSkinManger>,
     .place = &UIModelHelper::skinPos,
     .inOffers = &UIModelHelper::paySkinPos,
     .effect = &UIModelHelper::skinUpgradePosInfo,
     .selected = MusicManager::PlayerRoleSelect,
     .unlocked = MusicManager::PlayRoleUnlock,
     .upgraded = MusicManager::PlayUpgradeRole,
     .present = FigureActs::presentArmour,
     .levelUp = FigureActs::levelUpArmour,
     .demonstrate = &WQUIInterface::PreviewScenes_playWeapon},
    {.tag = TagString::Hat,
     .maker = ItemIDCustom::Hat_Start,
     .records = all<HatManager>,
     .wornOn = "Head",
     .place = &UIModelHelper::rolePos,
     .inDuels = &UIModelHelper::pkRolePos,
     .present = FigureActs::presentWorn,
     .background = &UIModelHelper::m_backgroundHat,
     .backgroundPlace = &UIModelHelper::m_vec3Hat},
    {.tag = TagString::Backpack,
     .maker = ItemIDCustom::Backpack_Start,
     .records = all<BackpackManager>,
     .wornOn = "Back",
     .takesOff = "Scarf",
     .place = &UIModelHelper::rolePos,
     .inDuels = &UIModelHelper::pkRolePos,
     .selected = MusicManager::PlayBackpackSelect,
     .unlocked = MusicManager::PlayBackpackUnlock,
     .upgraded = MusicManager::PlayBackpackUpgrade,
     .present = FigureActs::presentWorn,
     .background = &UIModelHelper::m_backgroundBackpack,
     .backgroundPlace = &UIModelHelper::m_vec3Backpck},
    {.tag = TagString::Companion,
     .maker = ItemIDCustom::Companion_Start,
     .records = all<CompanionManager>,
     .place = &UIModelHelper::rolePos,
     .selected = MusicManager::PlayCompanionSelect,
     .unlocked = MusicManager::PlayCompanionUnlock,
     .upgraded = MusicManager::PlayCompanionUpgrade,
     .background = &UIModelHelper::m_backgoundCompanion,
     .backgroundPlace = &UIModelHelper::m_vec3Companion},
    {.tag = TagString::Ship,
     .maker = ItemIDCustom::Ship_Start,
     .records = all<ShipManager>,
     .place = &UIModelHelper::shipPos},
    {.tag = TagString::Package,
     .place = &UIModelHelper::packagePos,
     .background = &UIModelHelper::m_backgroundRole,
     .backgroundPlace = &UIModelHelper::m_vec3Role},
};

}  // namespace

// The result is either a row or the shared empty kind. Both last as long as the program, so
// callers may keep the reference.
const FigureKind& FigureKind::of(const Item& item) {
  static const FigureKind kOther;
  // The first row with the tag wins, so a tag should have one row only.
  auto kind = std::ranges::find(kKinds, item.tag, &FigureKind::tag);
  return kind == std::end(kKinds) ? kOther : *kind;
}

// Weapon, WingModel and Package have no `records` and give null here; whoever needs the grade of a
// role's weapon has to go through the role.
std::shared_ptr<IPayData> FigureKind::recordOf(const Item& item) const {
  return records ? GameHelper::getDataByItemID(records(), item.itemId) : nullptr;
}

// Needs a kind from the table, as the empty one has no `place`. The reference points into `view`
// and is good only as long as that lives.
const PosInfo& FigureKind::placeOn(const UIModelHelper& view) const {
  bool isOffer = DataController::DistinguishPayUI();
  bool isDuel = GameDataManager::GetCurrentGameMode() == GameModel::PK赛模式;
  // From the most special place to the least. A weapon offered in a duel tries
  // `pkPayEquipmentPos`, `pkEquipmentPos`, then `payEquipmentPos`; a pet has no places for duels,
  // so there it goes straight to `payPetPos`. A size of 0 in the layout switches a place off and
  // lets the next one have its turn.
  for (Place special : {isDuel && isOffer ? inOffersOfDuels : nullptr, isDuel ? inDuels : nullptr,
                        isOffer ? inOffers : nullptr})
    if (special && (view.*special).size > 0) return view.*special;
  return view.*place;
}
