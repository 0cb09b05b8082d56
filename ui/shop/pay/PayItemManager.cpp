/*
 * Starts a purchase from a price record only if it names a price, and ignores the outcome.
 */
#include "ui/shop/pay/PayItemManager.h"

#include "ui/shop/pay/PayFlow.h"

void PayItemManager::dealPay(std::shared_ptr<PayConfigItem> payItem, int itemId, int count) {
  // Fragments need both an item and an amount to count.
  bool inFragments = payItem->buyInFragmentId >= 1 && payItem->priceInFragment >= 1;
  bool hasPrice =
      inFragments || payItem->priceInCoin >= 1 || payItem->priceInDiamond >= 1 || payItem->priceInMoney > 0;
  if (!hasPrice) return;
  GameHelper::dealPay(
      itemId, std::move(payItem), PayPosCustom::None, GameHelper::Paid([](bool) {}, false), count);
}
