/*
 * Finds what belongs to a role or a pet by its `showIndex`, and hands it on as `IPayData` with a
 * figure, an icon and a caption for the button. `thingOf` is the central lookup: it picks the
 * manager by kind, and `pagesOf` keeps only those pages for which it finds something. Figures and
 * icons go the other way and ask the thing for its real type. Nothing is stored here, so each
 * answer follows what the managers hold at that moment.
 */
#include "ui/menu/supply/Showcase.h"

#include "core/items/ItemManager.h"
#include "core/toolkit/Lots.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"

std::shared_ptr<IPayData> Showcase::thingOf(PayPosCustom kind, int showIndex) {
  // Only weapons and the default case use the role. For a pet the number counts pets, so the role
  // found here means nothing.
  auto role = RoleManager::instance->getRoleAttrsByItemIDByIndex(showIndex);
  switch (kind) {
    case PayPosCustom::武器界面:
      // A weapon is found through the ID that the role carries, not by page, so without a role
      // there is none.
      return role ? EquipmentManage::instance->getEquipmentByItemID(role->getCurWeaponItemID()) : nullptr;
    case PayPosCustom::宠物界面:
      return PetManger::instance->getPetAttrsByItemIDByIndex(showIndex);
    case PayPosCustom::翅膀界面:
      return WingManger::instance->getWingAttrsByItemIDByIndex(showIndex);
    case PayPosCustom::换肤界面:
      return GoldenSkinManger::instance->getSkinAttrsByItemIDByIndex(showIndex);
    default:
      return role;
  }
}

std::vector<int> Showcase::pagesOf(PayPosCustom kind) {
  // Weapons, wings and armour are looked up by the role's number, so they start from the role
  // pages. The list is a copy that can be thinned out below.
  std::vector<int> pages =
      kind == PayPosCustom::宠物界面 ? PetManger::instance->pages() : RoleManager::instance->pages();
  // If roles 1, 2 and 3 have pages but only 1 and 3 have wings, {1, 3} is left.
  std::erase_if(pages, [kind](int page) { return !thingOf(kind, page); });
  return pages;
}

std::shared_ptr<Item> Showcase::figureOf(const IPayData& thing) {
  auto* weapon = dynamic_cast<const EquipmentConfig*>(&thing);
  // `index` is the `showIndex` of the role who carries the weapon. Without such a role the
  // weapon's own item is shown.
  auto owner = weapon ? RoleManager::instance->getRoleAttrsByItemIDByIndex(weapon->index) : nullptr;
  return owner ? ItemManager::instance->GetItem(owner->weaponModelID) : thing.Iitem();
}

std::string Showcase::iconOf(const IPayData& thing) {
  if (auto* weapon = dynamic_cast<const EquipmentConfig*>(&thing)) return weapon->smallLogo;
  if (auto* pet = dynamic_cast<const PetAnimalConfigs*>(&thing)) return pet->petIcon;
  if (auto* wings = dynamic_cast<const WingConfig*>(&thing)) return wings->WingIcon;
  if (auto* armour = dynamic_cast<const GoldenSkinConfig*>(&thing)) return armour->SkinIcon;
  // What matches none of the casts, such as a role, shows the sprite of its item.
  return thing.Iitem()->spriteName;
}

const char* Showcase::unlockCaption(PayPosCustom kind) {
  return kind == PayPosCustom::翅膀界面 ? "觉醒" : kind == PayPosCustom::换肤界面 ? "超级进化" : "购买";
}

PayPosCustom Showcase::draw(std::vector<PayPosCustom> kinds) {
  // `kinds` came by value, so the caller's list stays as it was. Armour is one more lot: two kinds
  // passed in make three to draw from.
  if (GoldenSkinManger::s_isShowGoldSkin()) kinds.push_back(PayPosCustom::换肤界面);
  return Lots::oneOf(kinds);
}

int Showcase::currentRole() {
  return RoleManager::instance->current()->showIndex;
}

int Showcase::petToOffer() {
  // The list has a name because `chosen` may refer into it and must not outlive it.
  GameHelper::Things lacking = GameHelper::getListAvailableUnlock(*PetManger::instance);
  if (lacking.empty()) return Lots::oneOf(PetManger::instance->pages());
  const auto& chosen = Lots::oneOf(lacking);
  return dynamic_cast<const PetAnimalConfigs&>(*chosen).showIndex;
}

std::shared_ptr<IPayData> Showcase::petToShow() {
  PetManger& pets = *PetManger::instance;
  if (auto current = pets.current()) return current;
  return pets.getPetAttrsByItemIDByIndex(Lots::oneOf(pets.pages()));
}

std::shared_ptr<IPayData> Showcase::armourOffer(const RoleAttr& role) {
  auto armour = GoldenSkinManger::instance->getSkinAttrsByItemIDByIndex(role.showIndex);
  // The test for null has to stay first, as the next one already asks the armour. The role must be
  // owned and at his last level too.
  bool isOffered = armour && !armour->isGet() && GoldenSkinManger::s_isShowGoldSkin() && role.isGet() &&
                   GameHelper::isMaxLevel(role);
  return isOffered ? armour : nullptr;
}
