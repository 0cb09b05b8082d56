// A word of play scripts that lets the player fight as another role, with one of his three weapons and all that makes him stand
// out: fight as 3 weapon 2 wings armour pet 4
#include "core/items/ItemManager.h"
#include "engine/play/PlayWords.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"

namespace {

void own(int item) {
  if (ItemManager::instance->GetItem(item)->Count() < 1) ItemManager::instance->AddItem(item, 1);
}

void takePet(int pet) {
  own(pet);
  PetManger::instance->setICurrentID(pet);
}

void wear(const RoleAttr& role, const std::string& thing, PlayLine& line) {
  if (thing == "wings") return own(role.wingID);
  if (thing == "armour")
    return own(GoldenSkinManger::instance->getSkinAttrsByItemIDByIndex(role.showIndex)->itemID);
  if (thing == "pet") return takePet(ItemID::Pet1 + line.integer() - 1);
  if (thing != "weapon") throw std::runtime_error("a role has no \"" + thing + "\"");
  int weapon = role.weaponID + line.integer() - 1;
  own(weapon);
  role.setCurWeaponItemID(weapon);
}

const PlayCommand fightAs("fight as", [](PlayLine& line) {
  auto role = RoleManager::instance->getRoleAttr(line.integer() - 1);
  if (!role) throw std::runtime_error("there is no such role");
  own(role->itemID);
  RoleManager::instance->setICurrentID(role->itemID);
  while (!line.isAtEnd()) wear(*role, line.word(), line);
});

}  // namespace
