#include "ui/gear/backpacks/BackpackManager.h"

#include "core/data/GameDataManager.h"
#include "services/prices/PayConfigManager.h"
#include "ui/shop/pay/Progression.h"

namespace {

constexpr int kBeforeFirst = 499;  // the item before the first backpack

}  // namespace

BackpackManager::BackpackManager()
    : RecordManager("BackpackAttrs", {"cur_backpack_itemID", Store::Scrambled, -1}) {
  Initialize();
}

void BackpackManager::syncBackpackByItemID(int itemID) const {
  GameDataManager::setVal(G_DataType::背包, itemID == -1 ? 0 : itemID - kBeforeFirst);
}

std::shared_ptr<BackpackConfig> BackpackManager::counted() const {
  int cell = GameDataManager::getVali(G_DataType::背包);
  return cell > 0 ? records.find(kBeforeFirst + cell) : nullptr;
}

bool BackpackManager::isBuyVailable() const {
  for (const auto& backpack : records.rows()) {
    if (backpack->isGet()) continue;
    if (GameHelper::isUnlockDontPay(*backpack)) return true;
    auto price = PayConfigManager::instance->getPayConfig(backpack->unlockPayConfigId);
    if (price && price->priceInMoney > 0) return false;
  }
  return false;
}

bool BackpackManager::isUpgradeVailable(const BackpackConfig& backpack) const {
  return GameHelper::isUpgradeDontPay(backpack);
}

std::vector<int> BackpackManager::getNotBuyList() const {
  std::vector<int> items;
  for (const auto& backpack : records.rows())
    if (!backpack->isGet()) items.push_back(backpack->itemID);
  return items;
}
