/*
 * Offers endless stamina to the purchase code and passes the question of ownership and the result
 * of a purchase to PhysicalSystem.
 */
#include "ui/levelmode/stamina/EndlessPhysical.h"

#include "core/items/ItemManager.h"
#include "ui/levelmode/levels/ModelLevelConfig.h"
#include "ui/levelmode/stamina/PhysicalSystem.h"

std::shared_ptr<Item> EndlessPhysical::Iitem() const {
  return ItemManager::instance->CloneItem(ItemID::Physical, isGet());
}

void EndlessPhysical::dealSuccess(DealReason, int toLevel) {
  // Other levels mean that only points were bought, which must not unlock endless stamina.
  if (toLevel == kWithoutEnd) PhysicalSystem::instance->buyPermanent();
}

int EndlessPhysical::getPayConfigIDUnlock() const {
  return ModelLevelConfig::endLessPayConfigId;
}

bool EndlessPhysical::isGet() const {
  return PhysicalSystem::instance->isPermanent();
}
