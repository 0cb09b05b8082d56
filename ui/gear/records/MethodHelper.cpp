/*
 * Chooses the picture by the tag of the item: a rider or a piece of equipment shows the small logo
 * of its own record. Other items, and those whose record is not found, fall back on the sprite of
 * the item.
 */
#include "ui/gear/records/MethodHelper.h"

#include "core/items/ItemManager.h"
#include "ui/gear/riders/RiderManager.h"
#include "ui/gear/weapons/EquipmentManage.h"

std::string MethodHelper::getItemSpriteName(int itemID) {
  auto item = ItemManager::instance->GetItem(itemID);
  if (item->tag == TagString::Rider)
    if (auto rider = RiderManager::instance->getRider(itemID)) return rider->smallLogo;
  if (item->tag == TagString::Equipment)
    if (auto weapon = EquipmentManage::instance->getEquipmentByItemID(itemID)) return weapon->smallLogo;
  return item->spriteName;
}
