/*
 * Carries a purchase from the request to its answer. The Start methods fill a Payment, and begin
 * either parks it in m_asked while the player decides or hands it straight to charge. That moves
 * it into m_payments, stores it and only then calls the device. The result comes in through
 * OnPayHandleResult, which takes the payment out again, and finish counts, delivers and answers.
 * m_asked and m_payments together decide whether another request may begin.
 */
#include "services/payment/PaymentManager.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "core/log/Log.h"
#include "engine/base/Console.h"
#include "engine/base/Format.h"
#include "engine/device/Platform.h"
#include "engine/scene/Class.h"
#include "engine/storage/Preferences.h"
#include "services/facade/TavrinManager.h"
#include "services/payment/JavaInterface.h"
#include "services/payment/MonthGiftManager.h"
#include "services/payment/PayCodes.h"
#include "services/payment/PaymentSDK.h"

const Class PaymentManager::description = Class::of<PaymentManager>("PaymentManager");

namespace {

// Players take minutes to find a password. After this time they can buy again, whatever became of the payment.
constexpr float kPatience = 5 * 60;  // seconds

constexpr const char* kNotForSale = "计费点暂未开放!";
constexpr const char* kStillOpen = "正在等待支付结果……";

bool isCurrency(int itemId) {
  return itemId == ItemID::Diamond || itemId == ItemID::Coin;
}

// Items 103 and 104 with the amounts 1 and 2 become "103_1,104_2". The charge points of the
// entries are left out.
std::string countsOf(const std::vector<ChargeItemContent>& content) {
  std::string list;
  for (const ChargeItemContent& entry : content)
    list += fmt::format("{}{}_{}", list.empty() ? "" : ",", entry.itemId, entry.nums);
  return list;
}

}  // namespace

void PaymentManager::onCreated() {
  object().keepAcrossScenes();
  instance = this;
}

void PaymentManager::onFirstFrame() {
  JavaInterface::OnPayResultHandle->add(*this, &PaymentManager::OnPayHandleResult);
  paymentSdk = object().get<PaymentSDK>();
  // Without the component the game goes on, and begin turns payments down at its null check.
  if (paymentSdk)
    paymentSdk->initPaymentSDK({});
  else
    Console::error("paymentSDK Empty");
  Initialize();
  LoadPayLog();
  m_payments.load();
}

// --- requests

bool PaymentManager::StartBuyItem(int requestCode, int itemId, int count, const CallBack_Void_BII& callback,
                                  const PaidThing& thing) {
  return startPay(ChargeType::ITEM, requestCode, itemId, count, callback, thing);
}
bool PaymentManager::StartUpgrade(int requestCode, int toLevel, int itemId, const CallBack_Void_BII& callback,
                                  const PaidThing& thing) {
  return startPay(ChargeType::UPGRADE, requestCode, itemId, toLevel, callback, thing);
}
bool PaymentManager::StartOneUpgrade(int requestCode, int itemId, const CallBack_Void_BII& callback,
                                     const PaidThing& thing) {
  return startPay(ChargeType::ONEKEY_UPGRADE, requestCode, itemId, 1, callback, thing);
}

bool PaymentManager::startPay(ChargeType type, int requestCode, int itemId, int count,
                              const CallBack_Void_BII& callback, const PaidThing& thing) {
  Payment payment(requestCode, callback);
  Charge& charge = payment.charge;
  // m_newest is replaced even when nothing fits, so the getters never show the row of an earlier
  // request here.
  Choice choice = m_newest = choose(type, itemId, count);
  if (choice.entry) {
    charge.chargeId = choice.entry->chargeId;
    // The row decides the amount, not the request. If 60 are asked for and the chosen row holds
    // 70, the payment counts 70 and its goods end in "_70".
    payment.count = choice.entry->nums;
    if (type == ChargeType::ITEM) charge.goods = fmt::format("{}_{}", choice.item->itemId, payment.count);
    // In the store the player buys them without lacking any.
    if (type == ChargeType::ITEM && isCurrency(choice.item->itemId) && requestCode != PayCodes::PAY_SHOP)
      payment.currency = choice.item->itemId;
  }
  charge.gifts = thing.gifts;
  payment.isWanted = thing.isWanted;
  payment.begins = thing.begins;
  // For upgrades `count` carries the target level. Without a record, StartUpgrade to level 5 of
  // item 103 gives thing 103 and toLevel 5, and StartOneUpgrade gives toLevel 1.
  if (thing.record || type != ChargeType::ITEM) {
    charge.record = thing.record;
    charge.thing = thing.record ? thing.record->Iitem()->itemId : itemId;
    charge.reason = int(thing.reason);
    charge.toLevel = thing.record ? thing.toLevel : count;
  }
  auto point = getChargeItem(charge.chargeId);
  Log::d(fmt::format("StartPay : {}__{}_花费_{}_元_", itemId, count, point ? point->money : 0));
  if (platform.system == Platform::System::Ios) GameDataManager::setVal(G_DataType::Need_Confirm_Currency, 1);
  return begin(std::move(payment));
}

bool PaymentManager::StartPayByTag(
    int requestCode, const std::string& tag, int count, const CallBack_Void_BII& callback,
    const std::string& more, const std::function<bool()>& isWanted) {
  Payment payment(requestCode, callback);
  payment.isWanted = isWanted;
  if (auto pack = FindChargeItemByTag(tag); pack && !pack->content.empty()) {
    const auto& content = pack->content;
    auto covers = [&](const ChargeItemContent& entry) { return entry.nums >= count; };
    // The search runs from the back and takes the last entry that is large enough, not the
    // smallest. With the amounts 10, 20 and 50 and a count of 15 it finds 50. With a count of 60
    // nothing fits, and the last entry is used.
    auto last = std::find_if(content.rbegin(), content.rend(), covers);
    m_newest = {pack, last == content.rend() ? content.back() : *last};
    payment.count = m_newest.entry->nums;
    // The chosen entry sets only the count. The pack is charged at the point of its first entry,
    // and the goods list all of it. `more` is appended as it is, so it has to bring its own
    // leading comma.
    payment.charge.chargeId = content.front().chargeId;
    payment.charge.goods = countsOf(content) + more;
  }
  return begin(std::move(payment));
}

bool PaymentManager::StartPayment(int chargeId, int requestCode, const CallBack_Void_BII& callback) {
  Payment payment(requestCode, callback);
  // A bare charge point comes without a table row, so the row of the previous request must not
  // linger.
  m_newest = {};
  payment.charge = chargeAt(chargeId);
  return begin(std::move(payment));
}

bool PaymentManager::StartOffer(int chargeId, const std::string& offer, const CallBack_Void_BII& callback) {
  Payment payment(-1, callback);
  payment.charge.chargeId = chargeId;
  payment.charge.offer = offer;
  return begin(std::move(payment));
}

bool PaymentManager::StartLargePayment(
    int chargeId, const CallBack_Void_BII& callback, const std::string& channel) {
  Payment payment(-1, callback);
  payment.charge = chargeAt(chargeId);
  payment.channel = channel;
  return begin(std::move(payment));
}

bool PaymentManager::StartLargePayment(
    const std::string& tag, const CallBack_Void_BII& callback, const std::string& channel) {
  Payment payment(-1, callback);
  auto pack = FindChargeItemByTag(tag);
  if (!pack || pack->content.empty()) {
    Console::error("计费表里面没有配置大额计费点信息！");
    return false;
  }
  payment.count = pack->content.front().nums;
  payment.charge.chargeId = pack->content.front().chargeId;
  payment.charge.goods = countsOf(pack->content);
  payment.channel = channel;
  return begin(std::move(payment));
}

// Whoever pays for a charge point itself knows what it is for. When he is gone, the player gets what the tables sell there.
Charge PaymentManager::chargeAt(int chargeId) const {
  bool isMonthGift = MonthGiftManager::IsMonthGiftCharge(chargeId);
  // value_or copies, so m_withGift is still set afterwards. Without it the gift travels alone.
  Charge charge = isMonthGift ? m_withGift.value_or(Charge()) : Charge();
  charge.chargeId = chargeId;
  charge.isGivenByAsker = true;
  // A monthly gift leaves here, before the tables are read: its goods are those that came with
  // m_withGift.
  if (isMonthGift) {
    charge.monthGift = MonthGiftManager::MonthGiftPriceUse();
    return charge;
  }
  auto goods = goodsOf(chargeId);
  charge.goods = countsOf(goods);
  // Only a single kind of goods can be named as the thing. With the one entry 103_1 the thing is
  // 103; with two entries the goods text alone tells what is sold.
  if (goods.size() == 1) {
    charge.thing = goods.front().itemId;
    charge.reason = int(DealReason::Unlock);
  }
  return charge;
}

// A payment is open in two stages: first in m_asked, while the player decides, then in m_payments,
// while the device works on it.
bool PaymentManager::CheckCanPay() const {
  return !m_asked && !m_payments.isWaiting();
}

bool PaymentManager::isOpen(int chargeId) const {
  return m_payments.has(chargeId);
}

void PaymentManager::SetPaymentListener(std::shared_ptr<OnStartPayListener> listener) {
  mPayListener = std::move(listener);
}
void PaymentManager::RegisterCostCurrencyCallback(std::shared_ptr<OnCostCurrencyListener> listener) {
  mCostCurrencyCallback = std::move(listener);
}

// A payment that does not begin ends with the call, and its answer says so.
bool PaymentManager::begin(Payment payment) {
  auto point = getChargeItem(payment.charge.chargeId);
  if (!point) {
    Console::warning("there is no charge point {}", payment.charge.chargeId);
    return false;
  }
  if (!CheckCanPay()) {
    // While m_asked is set the player already has a question or an offer before him, so he is not
    // told to wait.
    if (!m_asked) TavrinManager::ui().refuse(kStillOpen);
    return false;
  }
  if (!paymentSdk || !paymentSdk->canCharge()) return refuse("the device cannot charge anything");
  // Emitted before the question. From here on every way out has to emit false, or listeners would
  // take the payment for running.
  OnPayEvent->emit(true);
  // The gift is not offered for payments with a channel, nor for the gift itself, which would
  // otherwise lead back to the same offer.
  bool isGiftOffered =
      !payment.channel && !MonthGiftManager::IsMonthGiftCharge(point->chargeId) &&
      IsNeedShowMonthGiftUI(point->money);
  if (isGiftOffered || isAsking()) {
    // The payment has to be parked before anything is shown, because ask and its answer read it
    // from m_asked.
    m_asked = std::move(payment);
    isGiftOffered ? ShowMonthGiftUI(m_asked->requestCode, *point) : ask(*point);
    return true;
  }
  // Reached when no gift is offered and one of the two listeners is missing. The device is then
  // asked directly.
  if (charge(payment)) return true;
  OnPayEvent->emit(false);
  return false;
}

// --- the player's consent

void PaymentManager::ask(const chargeConfig& point) {
  // An update may change the price while the player reads it.
  auto answered = [this, price = point.money](bool isConfirmed) {
    auto now = getChargeItem(m_asked->charge.chargeId);
    // A yes holds only for the price that was shown. If the player agrees to 6 and the table now
    // says 8, he is asked again with 8. A no is final whatever the price.
    if (isConfirmed && now && now->money != price) return ask(*now);
    confirm(isConfirmed);
  };
  Answer<bool> answer{*this, answered, false};
  std::string money = toText(point.money);
  // startPay sets the currency for coins and diamonds that are bought outside the store. These go
  // to the listener for costs, everything else to mPayListener.
  if (int currency = m_asked->currency)
    return mCostCurrencyCallback->OnCost(
        m_asked->requestCode, currency, m_asked->count, money, std::move(answer));
  // The answer is moved only in the second call, because it is still needed when OnStart returns
  // false.
  if (!mPayListener->OnStart(point.chargeId, answer))
    mPayListener->OnShowGift(
        point.chargeId, point.desc, fillIn("点击即为二次确认,花费{0}元购买{1}", money, point.desc),
        std::move(answer));
}

void PaymentManager::confirm(bool isConfirmed) {
  Payment payment = std::move(*m_asked);
  // Emptied before any foreign code runs. CheckCanPay looks at m_asked, so an answer that starts
  // the next payment would otherwise be refused.
  m_asked.reset();
  // Checked at the moment of the yes, since things may have changed while the question was open. A
  // payment without this check counts as wanted.
  bool isWanted = isConfirmed && (!payment.isWanted || payment.isWanted());
  if (isWanted && charge(payment)) return;
  // False goes out before the answer, so that the true of a payment begun inside the answer comes
  // after it.
  OnPayEvent->emit(false);
  payment.answer(false, payment.charge.chargeId, payment.count);
}

// --- the device

// After an offer.
void PaymentManager::goOn() {
  // Needs a payment in m_asked. If its charge point has gone meanwhile, that counts as a no.
  auto point = getChargeItem(m_asked->charge.chargeId);
  if (!point) return confirm(false);
  isAsking() ? ask(*point) : confirm(true);
}

// On true the payment belongs to m_payments and the argument is spent. On false the argument holds
// the payment again, so that the caller can still answer it.
bool PaymentManager::charge(Payment& payment) {
  // Both are copied first, since the move below empties the payment.
  int chargeId = payment.charge.chargeId;
  auto channel = payment.channel;
  m_payments.add(std::move(payment));
  // Stored before the device hears of it, so that a paid order is still known if the game ends
  // meanwhile.
  store();
  if (!Preferences::canStore()) {
    // What cannot be saved must not be charged: the payment is taken back out and the list stored
    // without it.
    payment = m_payments.takeNewest();
    store();
    return refuse("what the player pays for could not be saved");
  }
  // Runs only once the payment itself is stored. The second commit saves what it changed.
  if (const auto& begins = m_payments.newest().begins) {
    begins();
    Preferences::commit();
  }
  // The clock starts before the device is called. A result that came within the call would
  // otherwise stop nothing, and the clock would then run for a payment that is gone.
  m_givingUp.start(*this, &PaymentManager::giveUp);
  Log::d("isPaying >>> True");
  Log::d(fmt::format("StartPayment__{}", chargeId));
  channel ? paymentSdk->StartLargePayment(chargeId, *channel) : paymentSdk->startPayment(chargeId);
  return true;
}

// The reason goes to the console only; the player reads the same text each time. The result is
// false so that callers can return it directly.
bool PaymentManager::refuse(const char* reason) const {
  Console::error("there are no payments: {}", reason);
  TavrinManager::ui().refuse(kNotForSale);
  return false;
}

// The phone may end the game while it asks for a password, and the player may pull the plug once he has paid.
void PaymentManager::store() const {
  // prepare has to come first, as the commit writes what it has put ready.
  m_payments.prepare();
  Preferences::commit();
}

Routine PaymentManager::giveUp() {
  co_await realSeconds(kPatience);
  Log::d(fmt::format("TotalSeconds: {}", kPatience));
  Payment& payment = m_payments.newest();
  Console::warning("the device has not said how the payment of {} ended", payment.charge.chargeId);
  // Tells OnPayHandleResult that the end has been announced already. The payment stays in
  // m_payments, so a late result still finds it.
  payment.isOverdue = true;
  auto answer = std::move(payment.answer);  // whoever gets it may begin another payment
  announceEnd();
}

// Another payment has to wait all the same: the device would not say which of them it answers.
void PaymentManager::StopWaiting() {
  // Only a payment that the device is working on can be left this way. An open question is ended
  // by its own answer.
  if (m_asked || CheckCanPay()) return;
  // Only the answer is taken out. The payment stays, and the clock in m_givingUp runs on.
  auto answer = std::move(m_payments.newest().answer);
  OnPayEvent->emit(false);
}

void PaymentManager::announceEnd() {
  Log::d("isPaying >>> False");
  OnPayTriggerEvent->emit(false, -1);
  OnPayEvent->emit(false);
}

// --- results

void PaymentManager::OnPayHandleResult(int resultCode, int, int) {
  // The payment is found through m_payments alone; the charge point and the price that come with
  // the result are not used.
  auto payment = m_payments.takeAnswered(resultCode);
  if (!payment) return Console::warning("the result {} belongs to no payment", resultCode);
  // For an overdue payment giveUp has announced the end. Stopping the clock here could also hit
  // that of a newer payment.
  if (!payment->isOverdue) {
    m_givingUp.stop();
    announceEnd();
  }
  finish(std::move(*payment), resultCode);
}

void PaymentManager::finish(Payment payment, int resultCode) {
  int chargeId = payment.charge.chargeId;
  Log::d(fmt::format("OnPayHandleResult___{}__{}__{}", resultCode, payment.requestCode, chargeId));
  bool isPaid = resultCode == PaymentResultCode::PAYMENT_SUCCESS;
  // A cancel, -9, skips the records altogether. A failure such as 2 still goes to record, which
  // settles the date and returns false.
  bool isGranted = resultCode != PaymentResultCode::PAYMENT_CANCEL && record(payment, isPaid);
  // Comes after record, so that the goods and the closing of the payment reach storage in the same
  // commit.
  m_payments.prepare();
  if (!payment.charge.isGivenByAsker) Preferences::commit();  // else together with what the answer gives
  onPayResult.emit(payment.requestCode, resultCode, chargeId, isGranted);
  payment.answer(isPaid, chargeId, payment.count);
  if (mPayListener && PaymentSDK::NeedShowSmallGiftPush()) mPayListener->ShowLittleChargeGift();
  Preferences::commit();  // whoever has bought coins has spent them only now
}

std::optional<Charge> PaymentManager::TakeOrder(int chargeId) {
  // Three cases: an order already dealt with is dropped, one that is being waited for ends like a
  // normal success, and any other is counted here and handed to the caller. Only the last returns
  // a charge, so nothing is delivered or counted twice.
  if (m_payments.isRepeated(chargeId)) return std::nullopt;
  if (m_payments.isAwaited(chargeId)) {
    OnPayHandleResult(PaymentResultCode::PAYMENT_SUCCESS, -1, -1);
    return std::nullopt;
  }
  Charge order = m_payments.takeOrdered(chargeId);
  // No commit follows, so that the closing is written together with what the caller delivers.
  m_payments.prepare();
  countPaid(chargeId);
  return order;
}

void PaymentManager::OnConfirm() {
  StartPayment(mLastRecord.chargeId, mLastRecord.requestCode);
}

void PaymentManager::OnCancel(int code) {
  Log::d("cancel payment");
  OnPayHandleResult(code, -1, -1);
}

// True when the player has got goods for it.
bool PaymentManager::record(const Payment& payment, bool isPaid) {
  if (!isPaid) {
    checkCurDay();
    return false;
  }
  const Charge& charge = payment.charge;
  countPaid(charge.chargeId);
  // The asker delivers only while the payment still holds his answer. If it is gone, for instance
  // after StopWaiting, the goods are delivered here.
  return !(charge.isGivenByAsker && payment.answer) && charge.deliver();
}

void PaymentManager::countPaid(int chargeId) {
  m_payments.notePaid(chargeId);
  // The date is settled before the money is added. After midnight the sum of the running game is
  // first set to 0, and this payment then opens the new one.
  checkCurDay();
  auto point = getChargeItem(chargeId);  // an update may have removed it
  SetPaySuccessTimes(chargeId);
  // A removed charge point adds 0 yuan, but its success is counted all the same.
  addPaid(point ? point->money : 0);
}
