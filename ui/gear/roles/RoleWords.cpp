// A word of play scripts that lets the player fight as another role, with one of his three weapons and all that makes him stand
// out: fight as 3 weapon 2 wings armour pet 4
#include "engine/play/PlayWords.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/shop/pay/Catalogue.h"

namespace {

// As if he had bought it, or a role would not know his first skill.
void own(int item) {
  auto thing = Catalogue::find(item);
  if (!thing) throw std::runtime_error(fmt::format("nobody sells {}", item));
  if (!thing->isGet()) thing->dealSuccess(DealReason::Unlock, thing->getMinLevel());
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
