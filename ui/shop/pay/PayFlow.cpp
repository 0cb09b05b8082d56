#include "ui/shop/pay/PayFlow.h"

#include "core/items/ItemManager.h"
#include "core/log/Log.h"
#include "core/log/OstrunLog.h"
#include "services/logs/LogSender.h"
#include "services/payment/PaymentManager.h"
#include "services/prices/PayConfigManager.h"
#include "ui/shell/dialogs/UIUniversalView.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/pay/OrderRecord.h"
#include "ui/shop/pay/Progression.h"

namespace {

Global<Callback<ItemID::Id>> openShopCallback;

enum class Pass { First, AfterThingWasCharged, AfterCurrencyWasCharged };

// One purchase, from the press to its answer.
class Purchase : public std::enable_shared_from_this<Purchase> {
 public:
  std::shared_ptr<PayConfigItem> price;
  std::shared_ptr<IPayData> thing;  // none for a plain item
  int toLevel = 0;                  // for a plain item, its id
  DealReason reason = DealReason::Other;
  int count = 1;
  GameHelper::Paid callback;

  void pay(Pass pass) {
    if (pass == Pass::First && opensShop()) return;
    if (isPaidInFragments()) return succeed();
    if (int currency = currencyOf()) {
      if (ItemManager::instance->UseItem(currency, amountOf(currency))) return succeed();
    } else if (price->priceInMoney <= 0) {
      return price->priceInFragment >= 1 && price->buyInFragmentId >= 1 ? lackFragments() : succeed();
    }
    // The device has charged the thing itself, or the charge has brought less than the price.
    if (pass == Pass::AfterThingWasCharged) return succeed();
    if (pass == Pass::AfterCurrencyWasCharged) return callback(false);
    price->priceInMoney > 0 ? chargeThing() : chargeCurrency();
  }

 private:
  int currencyOf() const {
    return price->priceInCoin >= 1 ? ItemID::Coin
           : price->priceInDiamond >= 1
               ? ItemID::Diamond
               : ItemID::None;
  }
  int amountOf(int currency) const {
    return currency == ItemID::Coin ? price->priceInCoin : price->priceInDiamond;
  }

  bool opensShop() {
    if (!*openShopCallback) return false;
    for (ItemID::Id currency : {ItemID::Coin, ItemID::Diamond})
      if (ItemManager::instance->GetItem(currency)->Count() < amountOf(currency)) {
        callback(false);
        (*openShopCallback)(currency);
        return true;
      }
    return false;
  }

  bool isPaidInFragments() const {
    return price->buyInFragmentId >= 1 &&
           ItemManager::instance->UseItem(price->buyInFragmentId, price->priceInFragment);
  }

  void lackFragments() {
    if (UIManager::instance) UIManager::instance->showAlertTip("碎片不足,请到游戏中获取!");
    callback(false);
  }

  void succeed() {
    if (thing) thing->dealSuccess(reason, toLevel);
    callback(true);
  }

  // The lines tell the support how far a payment came.
  void chargeCurrency() {
    Log::d("查找计费闪退bug 2");
    PaymentManager::instance->StartBuyItem(
        -1, currencyOf(), price->priceInLess, whenPaid(Pass::AfterCurrencyWasCharged));
  }

  void chargeThing() {
    Log::d("查找计费闪退bug 1");
    Log::d("查找计费闪退bug 3");
    if (thing) m_record.emplace(*thing, reason);
    PaymentManager& payment = *PaymentManager::instance;
    const auto paid = whenPaid(Pass::AfterThingWasCharged);
    int item = thing ? thing->Iitem()->itemId : toLevel;
    switch (reason) {
      case DealReason::UnlockAll:
        return void(payment.StartBuyItem(-1, item + 100, count, paid));
      case DealReason::Upgrade:
        return void(payment.StartUpgrade(-1, toLevel, item, paid));
      case DealReason::QuickUpgrade:
        return void(payment.StartOneUpgrade(-1, item, paid));
      case DealReason::Evolution:
        return void(payment.StartUpgrade(-1, toLevel, GameHelper::SwitchEqumentEvolutionID(item), paid));
      case DealReason::SuperEvolution:
        return void(payment.StartUpgrade(-1, toLevel, GameHelper::SwitchEqumentSupEvolutionID(item), paid));
      default:
        return void(payment.StartBuyItem(-1, item, count, paid));
    }
  }

  // The purchase lives on in its answer.
  PaymentManager::CallBack_Void_BII whenPaid(Pass next) {
    return PaymentManager::CallBack_Void_BII([self = shared_from_this(), next](bool isPaid, int, int) {
      if (UIManager::instance) UIUniversalView::Hide();
      if (!isPaid && self->m_record) self->m_record->takeBack();
      isPaid ? self->pay(next) : self->callback(false);
    });
  }

  std::optional<OrderRecord> m_record;
};

void pay(std::shared_ptr<PayConfigItem> price, std::shared_ptr<IPayData> thing, int toLevel,
         DealReason reason, int count, GameHelper::Paid callback) {
  if (!price) {
    OstrunLog::Error("there is no such price");
    return callback(false);
  }
  auto purchase = std::make_shared<Purchase>();
  purchase->price = std::move(price);
  purchase->thing = std::move(thing);
  purchase->toLevel = toLevel;
  purchase->reason = reason;
  purchase->count = count;
  purchase->callback = std::move(callback);
  purchase->pay(Pass::First);
}

bool isWeapon(int itemID) {
  return ItemManager::instance->GetItem(itemID)->tag == TagString::Equipment;
}

}  // namespace

GameHelper::Terms GameHelper::termsOf(const IPayData& thing, DealReason reason) {
  auto* evolving = dynamic_cast<const ICommonPay*>(&thing);
  int level = GameHelper::getLevel(thing);
  switch (reason) {
    case DealReason::Unlock:
      return {thing.getPayConfigIDUnlock(), thing.getMinLevel()};
    case DealReason::Upgrade:
      return {thing.getPayConfigIDUpgradeByLevel(level), level + 1};
    case DealReason::QuickUpgrade:
      return {
          thing.getPayConfigIDQuickUpgrade(), thing.getMaxLevel() * (GameHelper::getRebornCount(thing) + 1)};
    case DealReason::Evolution:
      if (evolving) return {evolving->getPayConfigIDEvolution(), evolving->getEvolutionMaxLevel()};
      break;
    case DealReason::SuperEvolution:
      if (evolving) return {evolving->getPayConfigIDSuperEvolution(), evolving->getSuperEvolutionMaxLevel()};
      break;
    default:
      break;
  }
  OstrunLog::Error("GameHelper:sendPayLog-----支付失败-----LogSender发送失败");
  return {};
}

void GameHelper::dealPay(std::shared_ptr<IPayData> payData, DealReason reason, PayPosCustom pos,
                         Paid callback) {
  if (reason == DealReason::Intelligent) reason = payData->isGet() ? DealReason::Upgrade : DealReason::Unlock;
  Terms terms = termsOf(*payData, reason);
  dealPay(std::move(payData), reason, pos, terms.payID, terms.toLevel, std::move(callback));
}

void GameHelper::dealPay(std::shared_ptr<IPayData> payData, DealReason reason, PayPosCustom pos, int payID,
                         int toLevel, Paid callback) {
  sendPayLog(*payData, reason, pos, toLevel);
  pay(PayConfigManager::instance->getPayConfig(payID), std::move(payData), toLevel, reason, 1,
      std::move(callback));
}

void GameHelper::dealPay(int itemID, int payID, PayPosCustom payPos, Paid callback, int payCount,
                         int payLogWantedItemID) {
  dealPay(itemID, PayConfigManager::instance->getPayConfig(payID), payPos, std::move(callback), payCount,
          payLogWantedItemID);
}

void GameHelper::dealPay(int itemID, std::shared_ptr<PayConfigItem> payItem, PayPosCustom payPos,
                         Paid callback, int payCount, int payLogWantedItemID) {
  if (!callback) return OstrunLog::Error("callback 不能为空----");  // nobody would give the player the item
  LogSender::SaveIntentPayInfo(PayReason::Buy, itemID, payCount, payLogWantedItemID, payPos, "");
  pay(std::move(payItem), nullptr, itemID, DealReason::Other, payCount, std::move(callback));
}

void GameHelper::sendPayLog(const IPayData& payData, DealReason reason, PayPosCustom pos, int toLevel) {
  int item = payData.Iitem()->itemId;
  switch (reason) {
    case DealReason::Unlock:
    case DealReason::UnlockAll:
      return LogSender::SaveIntentPayInfo(PayReason::Buy, item, toLevel, -1, pos, "");
    case DealReason::Upgrade:
    case DealReason::Evolution:
    case DealReason::SuperEvolution:
      return LogSender::SaveIntentPayInfo(PayReason::Unlock_Level, item, toLevel + 1, -1, pos, "");
    case DealReason::QuickUpgrade:
      return LogSender::SaveIntentPayInfo(
          PayReason::Unlock_Level, item, payData.Iitem()->Level(), -1, pos, "");
    default:
      LogSender::SaveIntentPayInfo(PayReason::Buy, -1, -1, -1, PayPosCustom::UnDefine, "");
      OstrunLog::Error("GameHelper:sendPayLog-----支付失败-----LogSender发送失败");
  }
}

void GameHelper::SetOpenShopCallback(Callback<ItemID::Id> callback) {
  *openShopCallback = std::move(callback);
}

void GameHelper::ShowNotOpen() {
  UIManager::instance->showAlertTip("计费点暂未开放!");
}

int GameHelper::SwitchEqumentEvolutionID(int itemID) {
  constexpr int kSteps[] = {-1, 1, 0};  // by the rest of the id
  return isWeapon(itemID) ? itemID + kSteps[itemID % 3] : itemID;
}

int GameHelper::SwitchEqumentSupEvolutionID(int itemID) {
  constexpr int kSteps[] = {0, 2, 1};
  return isWeapon(itemID) ? itemID + kSteps[itemID % 3] : itemID;
}
