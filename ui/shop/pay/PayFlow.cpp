#include "ui/shop/pay/PayFlow.h"

#include "core/log/Log.h"
#include "core/log/OstrunLog.h"
#include "engine/base/Console.h"
#include "services/logs/LogSender.h"
#include "services/payment/PaymentManager.h"
#include "services/prices/PayConfigManager.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleAttr.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shop/pay/Catalogue.h"
#include "ui/shop/pay/OrderRecord.h"

namespace {

Global<Callback<ItemID::Id>> openShopCallback;

// One purchase, from the press to its answer.
class Purchase : public std::enable_shared_from_this<Purchase> {
 public:
  std::shared_ptr<PayConfigItem> price;
  std::shared_ptr<IPayData> thing;  // none for a plain item
  int itemID = 0;
  DealReason reason = DealReason::Other;
  int toLevel = 0, count = 1;
  ItemManager::Items gifts;
  bool isMoment = false;  // it happens when the answer comes, and only then
  GameHelper::Paid callback;

  void pay() {
    if (opensShop()) return;
    if (usePaidMoment() || payInFragments() || payInCurrency()) return succeed();
    bool isPaidInItself = isMoment && itemID == currency();  // money buys only what the moment then takes
    if (price->priceInMoney > 0 && !isPaidInItself) return charge();
    if (currency()) return chargeCurrency();
    price->priceInFragment >= 1 && price->buyInFragmentId >= 1 ? lackFragments() : succeed();
  }

 private:
  int currency() const {
    if (price->priceInCoin >= 1) return ItemID::Coin;
    return price->priceInDiamond >= 1 ? ItemID::Diamond : ItemID::None;
  }
  int amountOf(int currency) const {
    return currency == ItemID::Coin ? price->priceInCoin : price->priceInDiamond;
  }

  using Cost = std::pair<int, int>;  // the currency, and how much
  Cost cost() const { return {currency(), amountOf(currency())}; }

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

  // Each of the next three pays with what the player has, and answers false when that is not enough. This one takes
  // the item that money has bought, which is never a single coin or diamond.
  bool usePaidMoment() const {
    bool isCurrency = itemID == ItemID::Coin || itemID == ItemID::Diamond;
    return isMoment && !isCurrency && price->priceInMoney > 0 && ItemManager::instance->UseItem(itemID, 1);
  }

  bool payInFragments() const {
    return price->buyInFragmentId >= 1 &&
           ItemManager::instance->UseItem(price->buyInFragmentId, price->priceInFragment);
  }
  bool payInCurrency() const {
    return currency() && ItemManager::instance->UseItem(currency(), amountOf(currency()));
  }

  void lackFragments() {
    if (UIManager::instance) GameHelper::refuse("碎片不足,请到游戏中获取!");
    callback(false);
  }

  void succeed() {
    if (thing)
      thing->dealSuccess(reason, toLevel);
    else if (!isMoment)
      ItemManager::instance->AddItem(itemID, count);
    for (const auto& gift : gifts) Charge::give(gift->itemId, gift->Count());
    callback(true);
  }

  // An update may change the price while he is asked, or pays for what he lacks. The button has the new one.
  bool costsStillTheSame() const {
    if (cost() == m_seen) return true;
    GameHelper::ShowNewPrice();
    return false;
  }

  // The lines tell the support how far a payment came. The purchase lives on in its answer.
  void chargeCurrency() {
    Log::d("查找计费闪退bug 2");
    m_seen = cost();
    // Whoever agrees may have enough by now: the question offers a video for some.
    auto isStillLacking = [self = shared_from_this(), before = standing()] {
      if (!self->isWanted(before) || !self->costsStillTheSame()) return false;
      self->m_isPaid = self->payInCurrency();
      return !self->m_isPaid;
    };
    auto answered = [self = shared_from_this(), before = standing()](bool isCharged, int, int) {
      if (isCharged && self->isWanted(before) && self->costsStillTheSame())
        self->m_isPaid = self->payInCurrency();
      self->m_isPaid ? self->succeed() : self->callback(false);
    };
    // He pays once, for enough.
    int missing = amountOf(currency()) - ItemManager::instance->GetItem(currency())->Count();
    PaymentManager::instance->StartBuyItem(
        -1, currency(), std::max(price->priceInLess, missing), PaymentManager::CallBack_Void_BII(answered),
        {.isWanted = isStillLacking});
  }

  // What the player has of the thing, and how far it goes. Packages and sets are owned, and sets get cheaper, by what is in them.
  using Standing = std::tuple<int, int, int, bool, int>;
  Standing standing() const {
    if (!thing) return {};
    auto item = thing->Iitem();
    auto* learner = reason == DealReason::UnlockAll ? dynamic_cast<const RoleAttr*>(thing.get()) : nullptr;
    bool isOwned = learner ? learner->isGetAllSkill() : thing->isGet();
    return {item->Count(), item->Level(), thing->getMaxLevel(), isOwned, thing->getPayConfigIDUnlock()};
  }
  // Nobody pays for a step that he has taken in another way meanwhile, or that an update has taken away.
  bool isWanted(const Standing& before) const { return isMoment ? bool(callback) : standing() == before; }

  // The payment itself gives what was bought, also when it is answered after the game was closed.
  void charge() {
    Log::d("查找计费闪退bug 1");
    Log::d("查找计费闪退bug 3");
    if (thing && !Catalogue::find(itemID))
      Console::error(
          "the catalogue lacks item {}: paid after a restart, it would come without its record", itemID);
    PaymentManager& payment = *PaymentManager::instance;
    const PaymentManager::CallBack_Void_BII paid([self = shared_from_this()](bool isPaid, int chargeId, int) {
      self->hear(isPaid, chargeId);
    });
    auto note = [self = shared_from_this()] {
      if (self->thing) self->m_record.emplace(*self->thing, self->reason);
    };
    auto isStillWanted = [self = shared_from_this(), before = standing()] { return self->isWanted(before); };
    std::string all;
    for (const auto& gift : gifts) all += fmt::format("{}_{},", gift->itemId, gift->Count());
    ask(payment, paid, {thing, reason, toLevel, isStillWanted, note, all});
  }

  bool ask(PaymentManager& payment, const PaymentManager::CallBack_Void_BII& paid, const PaidThing& bought) {
    switch (reason) {
      case DealReason::UnlockAll:
        return payment.StartBuyItem(-1, itemID + 100, count, paid, bought);
      case DealReason::Upgrade:
        return payment.StartUpgrade(-1, toLevel, itemID, paid, bought);
      case DealReason::QuickUpgrade:
        return payment.StartOneUpgrade(-1, itemID, paid, bought);
      case DealReason::Evolution:
        return payment.StartUpgrade(-1, toLevel, GameHelper::SwitchEqumentEvolutionID(itemID), paid, bought);
      case DealReason::SuperEvolution:
        return payment.StartUpgrade(
            -1, toLevel, GameHelper::SwitchEqumentSupEvolutionID(itemID), paid, bought);
      default:
        return payment.StartBuyItem(-1, itemID, count, paid, bought);
    }
  }

  void hear(bool isPaid, int chargeId) {
    bool isOverdue = chargeId == -1;  // it may still be paid
    if (!isPaid && !isOverdue && m_record) m_record->takeBack();
    if (isPaid && callback) usePaidMoment();
    callback(isPaid);
  }

  std::optional<OrderRecord> m_record;  // once the device is asked
  Cost m_seen;                          // before he was asked for money
  bool m_isPaid = false;                // in coins or diamonds that the player lacked at first
};

void pay(std::shared_ptr<PayConfigItem> price, std::shared_ptr<Purchase> purchase) {
  if (!price) {
    OstrunLog::Error("there is no such price");
    return purchase->callback(false);
  }
  purchase->price = std::move(price);
  purchase->pay();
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
                         Paid callback, const ItemManager::Items& gifts) {
  if (!payData) return callback(false);  // an update has taken it away while it was offered
  if (reason == DealReason::Intelligent) reason = payData->isGet() ? DealReason::Upgrade : DealReason::Unlock;
  Terms terms = termsOf(*payData, reason);
  dealPay(std::move(payData), reason, pos, terms.payID, terms.toLevel, std::move(callback), 1, gifts);
}

void GameHelper::dealPay(std::shared_ptr<IPayData> payData, DealReason reason, PayPosCustom pos, int payID,
                         int toLevel, Paid callback, int payCount, const ItemManager::Items& gifts) {
  sendPayLog(*payData, reason, pos, toLevel);
  auto purchase = std::make_shared<Purchase>();
  purchase->itemID = payData->Iitem()->itemId;
  purchase->thing = std::move(payData);
  purchase->reason = reason;
  purchase->toLevel = toLevel;
  purchase->count = payCount;
  purchase->gifts = gifts;
  purchase->callback = std::move(callback);
  pay(PayConfigManager::instance->getPayConfig(payID), std::move(purchase));
}

void GameHelper::dealPay(int itemID, int payID, PayPosCustom payPos, Paid callback, int payCount,
                         int payLogWantedItemID) {
  dealPay(itemID, PayConfigManager::instance->getPayConfig(payID), payPos, std::move(callback), payCount,
          payLogWantedItemID);
}

void GameHelper::dealPay(int itemID, std::shared_ptr<PayConfigItem> payItem, PayPosCustom payPos,
                         Paid callback, int payCount, int payLogWantedItemID) {
  if (!callback) return OstrunLog::Error("callback 不能为空----");
  LogSender::SaveIntentPayInfo(PayReason::Buy, itemID, payCount, payLogWantedItemID, payPos, "");
  auto purchase = std::make_shared<Purchase>();
  purchase->itemID = itemID;
  purchase->count = payCount;
  purchase->callback = std::move(callback);
  pay(std::move(payItem), std::move(purchase));
}

void GameHelper::payMoment(int itemID, std::shared_ptr<PayConfigItem> price, PayPosCustom pos, Paid happens,
                           int loggedCount, int payLogWantedItemID) {
  LogSender::SaveIntentPayInfo(PayReason::Buy, itemID, loggedCount, payLogWantedItemID, pos, "");
  auto purchase = std::make_shared<Purchase>();
  purchase->itemID = itemID;
  purchase->isMoment = true;
  purchase->callback = std::move(happens);
  pay(std::move(price), std::move(purchase));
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
  refuse("计费点暂未开放!");
}

void GameHelper::ShowNewPrice() {
  if (UIManager::instance) refuse("价格已更新，请重新确认");
}

int GameHelper::SwitchEqumentEvolutionID(int itemID) {
  constexpr int kSteps[] = {-1, 1, 0};  // by the rest of the id
  return isWeapon(itemID) ? itemID + kSteps[itemID % 3] : itemID;
}

int GameHelper::SwitchEqumentSupEvolutionID(int itemID) {
  constexpr int kSteps[] = {0, 2, 1};
  return isWeapon(itemID) ? itemID + kSteps[itemID % 3] : itemID;
}
