/*
 * Prices and hands over a set of three items. isGet and the price both read the live counts in
 * ItemManager, so what the player already owns changes the offer at once. dealSuccess then changes
 * those counts, which turns isGet true.
 */
#include "ui/gear/outfits/CollocationConfig.h"

#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "ui/gear/records/WornRecord.h"

const Record CollocationConfig::description =
    Record::of<CollocationConfig>("CollocationConfig")
        .FIELDS(CollocationConfig, itemID, itemIDA, itemIDB, itemIDC, priceAB, priceAC, priceBC, priceAll);

namespace {

bool isOwned(int itemID) {
  return ItemManager::instance->GetItem(itemID)->Count() > 0;
}

}  // namespace

bool CollocationConfig::isGet() const {
  return std::ranges::all_of(items(), isOwned);
}

int CollocationConfig::getPayConfigIDUnlock() const {
  // Past this line at most one thing is owned, so the order of the next tests does not matter:
  // owning only B gives priceAC, owning none gives priceAll.
  if (std::ranges::count_if(items(), isOwned) > 1) return 0;
  if (isOwned(itemIDA)) return priceBC;
  if (isOwned(itemIDB)) return priceAC;
  return isOwned(itemIDC) ? priceAB : priceAll;
}

void CollocationConfig::dealSuccess(DealReason reason, int toLevel) {
  if (reason != DealReason::Unlock) return OstrunLog::Error("Collocation:dealSuccess 支付失败");
  std::string message;
  for (int itemID : items()) {
    auto item = ItemManager::instance->GetItem(itemID);
    // This has to come before AddItem: afterwards the thing would count as owned and a new one
    // would not be put on.
    if (!isOwned(itemID)) WornRecord::putOn(itemID);
    // A count of 0 gets 1 more and a count of 1 gets 0, so a thing that was already there is not
    // doubled.
    ItemManager::instance->AddItem(itemID, 1 - item->Count());
    message += (message.empty() ? "恭喜您解锁 " : "\n解锁 ") + item->name;
  }
  tell(message);
  unlockAt(toLevel);
}
