/*
 * Answers questions about all weapons: which one comes next, which to show, and whether one can be
 * had without money. The answers join the records with what the items say of ownership and level.
 * The steps done on a level are saved apart, under a key made from the item's state.
 */
#include "ui/gear/weapons/EquipmentManage.h"

#include "core/items/ItemManager.h"
#include "core/toolkit/Lots.h"
#include "services/prices/PayConfigManager.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"

namespace {

// Level and count are part of the key, so a weapon that reaches a new level finds no saved number
// and starts at 1 without any reset. The id must be that of an existing item.
Saved<int> upgradeSteps(int id) {
  auto item = ItemManager::instance->GetItem(id);
  return {
      fmt::format("equipment_level_counts_{}{}{}", id, item->Level(), item->Count()), Store::Scrambled, 1};
}

}  // namespace

EquipmentManage::EquipmentManage()
    : RecordManager("equipmentattrs", {"cur_equipment_itemID", Store::Scrambled, -1}) {}

std::vector<int> EquipmentManage::pages() const {
  std::vector<int> numbers;
  for (const auto& weapon : shown()) numbers.push_back(getEquipmentOrder(weapon->itemID) + 1);
  std::ranges::sort(numbers);
  return numbers;
}

std::shared_ptr<EquipmentConfig> EquipmentManage::getNextEquipmentItemID(
    const std::shared_ptr<EquipmentConfig>& weapon) const {
  auto role = RoleManager::instance->getRoleAttrsByItemIDByIndex(weapon->index);
  // In a line that begins with 850, the weapon 852 is the last and comes back itself. Without a
  // role, the search for the next number alone decides.
  bool isLast = role && weapon->itemID == role->weaponID + 2;
  auto next = isLast ? nullptr : getEquipmentByItemID(weapon->itemID + 1);
  return next ? next : weapon;
}

int EquipmentManage::getEquipmentUpgradeCount(int id) const {
  return upgradeSteps(id);
}
void EquipmentManage::setEquipmentUpgardeCount(int id, int n) const {
  upgradeSteps(id) = n;
}

int EquipmentManage::getCurEquipmentForShow() const {
  std::vector<int> notOwned, weak;
  for (const auto& weapon : records.rows()) {
    if (!weapon->isGet()) notOwned.push_back(weapon->itemID);
    // Weapons not owned may land in this list too, but it is used only once all are owned. If all
    // of them are also on level 5 or higher, the answer is 850.
    if (weapon->Iitem()->Level() < kHighLevel) weak.push_back(weapon->itemID);
  }
  if (!notOwned.empty()) return Lots::oneOf(notOwned);
  return weak.empty() ? kFirst : Lots::oneOf(weak);
}

bool EquipmentManage::isAllEquip() const {
  return std::ranges::all_of(records.rows(), [](const auto& weapon) { return weapon->isGet(); });
}
bool EquipmentManage::isAllMaxLevel() const {
  return std::ranges::all_of(
      records.rows(), [](const auto& weapon) { return weapon->Iitem()->Level() >= kHighLevel; });
}

// Other than with other things, a price in money does not keep the player from paying with coins or diamonds.
bool EquipmentManage::isBuyVailable() const {
  return std::ranges::any_of(records.rows(), [](const auto& weapon) {
    auto price = PayConfigManager::instance->getPayConfig(weapon->unlockPayConfigId);
    if (!price || weapon->isGet()) return false;
    // Without the test for at least 1, a price of 0 could pass as one the player can afford.
    return (price->priceInCoin >= 1 && GameHelper::isEnoughCoin(*price)) ||
           (price->priceInDiamond >= 1 && GameHelper::isEnoughDiamond(*price)) ||
           GameHelper::isUnlockDontPay(*weapon);
  });
}
bool EquipmentManage::isUpgradeVailable(const EquipmentConfig& weapon) const {
  return GameHelper::isUpgradeDontPay(weapon);
}

int EquipmentManage::FindEquipmentOwner(int /*id*/) const {
  return RoleManager::instance->getRoleCount() > 0 ? 100 : -1;
}
