/*
 * Collects what the current role fights with; weapon and wing are looked up by ids that the role
 * holds, so role must stay declared before them.
 */
#include "ui/hud/offers/FightingGear.h"

#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/hud/offers/GameRunPush.h"

FightingGear::FightingGear()
    : role(RoleManager::instance->current()),
      weapon(EquipmentManage::instance->getEquipmentByItemID(role->getCurWeaponItemID())),
      wing(WingManger::instance->getWingAttrsByItemID(role->wingID)),
      pet(GameRunPush::getPushPet()) {
  // Otherwise armour stays null, and users have to test for it.
  if (GoldenSkinManger::s_isShowGoldSkin())
    armour = GoldenSkinManger::instance->getSkinbyShowIndex(role->showIndex);
}

bool FightingGear::isBeginner() const {
  return role->itemID == ItemID::Role1 && GameHelper::getLevel(*role) == role->getMinLevel();
}
