#include "ui/hud/offers/FightingGear.h"

#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/hud/offers/GameRunPush.h"

namespace {

// The first one for a player whose role an update has removed.
std::shared_ptr<RoleAttr> playersRole() {
  RoleManager& roles = *RoleManager::instance;
  auto role = roles.getRoleAttrsByItemID(roles.curRoleID());
  return role ? role : roles.getRoleAttr(ItemID::Role1);
}

}  // namespace

FightingGear::FightingGear()
    : role(playersRole()),
      weapon(EquipmentManage::instance->getEquipmentByItemID(role->getCurWeaponItemID())),
      wing(WingManger::instance->getWingAttrsByItemID(role->wingID)),
      pet(GameRunPush::getPushPet()) {
  if (GoldenSkinManger::s_isShowGoldSkin())
    armour = GoldenSkinManger::instance->getSkinbyShowIndex(role->showIndex);
}

bool FightingGear::isBeginner() const {
  return role->itemID == ItemID::Role1 && GameHelper::getLevel(*role) == role->getMinLevel();
}
