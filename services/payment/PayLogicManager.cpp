/*
 * Each public method first lets begin() check that a payment may start and log the intent.
 * dealGift then pays by tag; the others fill in a missing price from the charge tables and pass a
 * Purchase to dealPay. That picks one way to pay, and give() hands over the goods and answers
 * true. The answer may come long after the call has returned, because a payment in real money has
 * to be waited for.
 */
#include "services/payment/PayLogicManager.h"

#include "core/items/ItemManager.h"
#include "core/items/PayConfigItem.h"
#include "services/logs/LogSender.h"
#include "services/payment/PaymentManager.h"

namespace {

// Copied into the answers of payments, so it has to hold all that give() needs later on.
struct Purchase {
  DealPayReason reason;
  PayLogicManager::Price price;
  // The level is the one to reach; for plain items it is -1 and is not used.
  int itemId, level, count;
  PayLogicManager::CallBack_Void_B callback;
};

PayLogicManager::Price costing(float money) {
  // A negative sum means that there is no price. dealPay answers the missing price with false, so
  // nothing is given away.
  if (money < 0) return nullptr;
  auto price = std::make_shared<PayConfigItem>();
  price->priceInMoney = money;
  return price;
}

// A payment in real money has given the items already.
void give(const Purchase& purchase, bool isCharged) {
  ItemManager& items = *ItemManager::instance;
  int itemId = purchase.itemId, level = purchase.level;
  // Adds the item only if the player has none, so an unlock that a charge has already delivered is
  // not counted twice.
  if (purchase.reason == DealPayReason::解锁 && items.GetItem(itemId)->Count() < 1) items.AddItem(itemId, 1);
  // Levels only go up: with the item at level 5, a purchase of level 3 changes nothing. This also
  // makes it harmless to come here after a charge that has raised the level already.
  if (purchase.reason != DealPayReason::购买物品 && items.GetItem(itemId)->Level() < level)
    items.UpgradeItemTo(itemId, level);
  // Plain items have no such check of what is there, so isCharged alone keeps them from being
  // added twice.
  if (purchase.reason == DealPayReason::购买物品 && !isCharged) items.AddItem(itemId, purchase.count);
  purchase.callback(true);
}

void payWithMoney(const Purchase& purchase) {
  PaymentManager& payments = *PaymentManager::instance;
  PaymentManager::CallBack_Void_BII answer([purchase](bool isPaid, int, int) {
    isPaid ? give(purchase, true) : purchase.callback(false);
  });
  if (purchase.reason == DealPayReason::升级)
    payments.StartUpgrade(-1, purchase.level, purchase.itemId, answer);
  else if (purchase.reason == DealPayReason::一键满级)
    payments.StartOneUpgrade(-1, purchase.itemId, answer);
  else
    payments.StartBuyItem(-1, purchase.itemId, purchase.count, answer);
}

// Buys the currency that is missing, and then pays with it. Whoever still has too little pays no second time.
void payWithCurrency(const Purchase& purchase, int currency, int amount) {
  // Enough currency settles it at once, and no payment is started.
  if (ItemManager::instance->UseItem(currency, amount)) return give(purchase, false);
  // A price in real money goes before buying currency: the goods are then paid for directly, and
  // the currency stays untouched.
  if (purchase.price->priceInMoney > 0) return payWithMoney(purchase);
  PaymentManager::CallBack_Void_BII answer([=](bool isPaid, int, int) {
    if (isPaid && ItemManager::instance->UseItem(currency, amount))
      give(purchase, false);
    else
      purchase.callback(false);
  });
  // priceInLess is the amount of currency to buy, not the amount that is missing.
  PaymentManager::instance->StartBuyItem(-1, currency, purchase.price->priceInLess, answer);
}

void dealPay(const Purchase& purchase) {
  if (!purchase.price) return purchase.callback(false);
  const PayConfigItem& price = *purchase.price;
  // Too few fragments are no refusal yet: the other prices are tried next.
  if (price.buyInFragmentId > 0 &&
      ItemManager::instance->UseItem(price.buyInFragmentId, price.priceInFragment))
    return give(purchase, false);
  // The first price above 0 decides. With 100 coins and 5 diamonds both set, only the coins count,
  // and a lack of them does not lead to the diamonds.
  if (price.priceInCoin > 0) return payWithCurrency(purchase, ItemID::Coin, price.priceInCoin);
  if (price.priceInDiamond > 0) return payWithCurrency(purchase, ItemID::Diamond, price.priceInDiamond);
  if (price.priceInMoney > 0) return payWithMoney(purchase);
  // Fragments were the only price and there were too few of them. Without this line the goods
  // would be given for nothing below.
  if (price.priceInFragment > 0) return purchase.callback(false);
  // No price is set at all, so the goods are free.
  give(purchase, false);
}

bool begin(PayReason reason, int itemId, int level, int position,
           const PayLogicManager::CallBack_Void_B& callback) {
  // The refusal is answered here, so callers just return; answering again would call the callback
  // twice.
  if (!PaymentManager::instance->CheckCanPay()) {
    callback(false);
    return false;
  }
  LogSender::SaveIntentPayInfo(reason, itemId, level, -1, position, "");
  return true;
}

}  // namespace

void PayLogicManager::dealGift(const std::string& tag, int itemId, int position,
                               const CallBack_Void_B& callback) {
  // The item id serves only the log; what is charged depends on the tag.
  if (!begin(PayReason::Buy, itemId, 1, position, callback)) return;
  PaymentManager::CallBack_Void_BII answer([callback](bool isPaid, int, int) { callback(isPaid); });
  PaymentManager::instance->StartPayByTag(-1, tag, 1, answer);
}

void PayLogicManager::dealBuy(Price price, int itemId, int count, int position,
                              const CallBack_Void_B& callback) {
  if (!begin(PayReason::Buy, itemId, 1, position, callback)) return;
  // The tables are asked for this very count, as their price covers the whole amount.
  if (!price) price = costing(PaymentManager::instance->FindItemBuyMoney(itemId, count));
  dealPay({DealPayReason::购买物品, price, itemId, -1, count, callback});
}

void PayLogicManager::dealUnlock(Price price, int itemId, int minLevel, int position,
                                 const CallBack_Void_B& callback) {
  if (!begin(PayReason::Buy, itemId, minLevel, position, callback)) return;
  if (!price) price = costing(PaymentManager::instance->FindItemBuyMoney(itemId, 1));
  dealPay({DealPayReason::解锁, price, itemId, 1, 1, callback});
}

void PayLogicManager::dealUpgrade(Price price, int itemId, int level, int position,
                                  const CallBack_Void_B& callback) {
  if (!begin(PayReason::Upgrade_Role, itemId, level, position, callback)) return;
  if (!price) price = costing(PaymentManager::instance->FindItemUpgradeMoney(itemId, level));
  dealPay({DealPayReason::升级, price, itemId, level, 1, callback});
}

void PayLogicManager::dealQuickUpgrade(
    Price price, int itemId, int topLevel, int position, const CallBack_Void_B& callback) {
  if (!begin(PayReason::Upgrade_Role, itemId, topLevel, position, callback)) return;
  // The price is looked up without the level, but topLevel is still needed: give() raises the item
  // to it.
  if (!price) price = costing(PaymentManager::instance->FindItemQuickUpgradeMoney(itemId));
  dealPay({DealPayReason::一键满级, price, itemId, topLevel, 1, callback});
}
