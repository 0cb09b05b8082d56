#include "services/payment/PaymentManager.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "core/log/Log.h"
#include "engine/base/Clock.h"
#include "engine/device/Platform.h"
#include "engine/scene/Class.h"
#include "engine/storage/Preferences.h"
#include "services/payment/JavaInterface.h"
#include "services/payment/PaymentSDK.h"

const Class PaymentManager::description = Class::of<PaymentManager>("PaymentManager");

namespace {

// Players take minutes to find a password. After this time they can buy again, whatever became of the payment.
constexpr float kPatience = 5 * 60;  // seconds

}  // namespace

void PaymentManager::onCreated() {
  object().keepAcrossScenes();
  instance = this;
}

void PaymentManager::onFirstFrame() {
  JavaInterface::OnPayResultHandle->add(*this, &PaymentManager::OnPayHandleResult);
  paymentSdk = object().get<PaymentSDK>();
  if (paymentSdk)
    paymentSdk->initPaymentSDK({});
  else
    Console::error("paymentSDK Empty");
  Initialize();
  LoadPayLog();
}

// --- requests

bool PaymentManager::StartBuyItem(int requestCode, int itemId, int count, const CallBack_Void_BII& callback) {
  return startPay(ChargeType::ITEM, requestCode, itemId, count, callback);
}
bool PaymentManager::StartUpgrade(int requestCode, int toLevel, int itemId,
                                  const CallBack_Void_BII& callback) {
  return startPay(ChargeType::UPGRADE, requestCode, itemId, toLevel, callback);
}
bool PaymentManager::StartOneUpgrade(int requestCode, int itemId, const CallBack_Void_BII& callback) {
  return startPay(ChargeType::ONEKEY_UPGRADE, requestCode, itemId, 1, callback);
}

bool PaymentManager::startPay(ChargeType type, int requestCode, int itemId, int count,
                              const CallBack_Void_BII& callback) {
  Charge charge(requestCode, callback);
  Choice choice = choose(type, itemId, count);
  if (choice.entry) {
    charge.item = *choice.item;
    charge.entry = *choice.entry;
    charge.chargeId = choice.entry->chargeId;
  }
  auto point = getChargeItem(charge.chargeId);
  Log::d(fmt::format("StartPay : {}__{}_花费_{}_元_", itemId, count, point ? point->money : 0));
  if (platform.system == Platform::System::Ios) GameDataManager::setVal(G_DataType::Need_Confirm_Currency, 1);
  return begin(std::move(charge));
}

bool PaymentManager::StartPayByTag(int requestCode, const std::string& tag, int count,
                                   const CallBack_Void_BII& callback) {
  Charge charge(requestCode, callback);
  if (auto pack = FindChargeItemByTag(tag); pack && !pack->content.empty()) {
    const auto& content = pack->content;
    auto covers = [&](const ChargeItemContent& entry) { return entry.nums >= count; };
    auto last = std::find_if(content.rbegin(), content.rend(), covers);
    charge.item = *pack;
    charge.entry = last == content.rend() ? content.back() : *last;
    charge.chargeId = content.front().chargeId;
  }
  return begin(std::move(charge));
}

bool PaymentManager::StartPayment(int chargeId, int requestCode, const CallBack_Void_BII& callback) {
  Charge charge(requestCode, callback);
  charge.chargeId = chargeId;
  return begin(std::move(charge));
}

bool PaymentManager::StartLargePayment(
    int chargeId, const CallBack_Void_BII& callback, const std::string& channel) {
  Charge charge(-1, callback);
  charge.chargeId = chargeId;
  return beginLarge(std::move(charge), channel);
}

bool PaymentManager::StartLargePayment(
    const std::string& tag, const CallBack_Void_BII& callback, const std::string& channel) {
  Charge charge(-1, callback);
  auto pack = FindChargeItemByTag(tag);
  if (!pack || pack->content.empty()) {
    Console::error("计费表里面没有配置大额计费点信息！");
    return false;
  }
  charge.item = *pack;
  charge.entry = pack->content.front();
  charge.chargeId = charge.entry.chargeId;
  return beginLarge(std::move(charge), channel);
}

bool PaymentManager::CheckCanPay() const {
  return !m_open || m_open->isOverdue;
}

// A charge that does not begin ends with the call, and its answer says so.
bool PaymentManager::begin(Charge charge) {
  int chargeId = charge.chargeId;
  if (!getChargeItem(chargeId)) {
    Console::warning("there is no charge point {}", chargeId);
    return false;
  }
  if (!open(charge)) return false;
  Log::d(fmt::format("StartPayment__{}", chargeId));
  OnPayEvent->emit(true);
  paymentSdk->startPayment(chargeId);
  return true;
}

bool PaymentManager::beginLarge(Charge charge, const std::string& channel) {
  int chargeId = charge.chargeId;
  if (!open(charge)) return false;
  paymentSdk->StartLargePayment(chargeId, channel);
  return true;
}

bool PaymentManager::open(Charge& charge) {
  if (!CheckCanPay() || !paymentSdk) return false;
  charge.frame = Clock::frame();
  m_open.emplace(std::move(charge));
  m_givingUp.start(*this, &PaymentManager::giveUp);
  return true;
}

Routine PaymentManager::giveUp() {
  co_await realSeconds(kPatience);
  Console::warning("the device has not said how the payment of {} ended", m_open->chargeId);
  m_open->isOverdue = true;
  auto answer = std::move(m_open->answer);  // whoever gets it may begin another payment
  announceEnd();
}

void PaymentManager::announceEnd() {
  OnPayTriggerEvent->emit(false, -1);
  OnPayEvent->emit(false);
}

// --- results

void PaymentManager::OnPayHandleResult(int resultCode, int, int) {
  // The device never answers in the frame of the request, so such a result repeats an older one.
  if (!m_open || m_open->frame == Clock::frame())
    return Console::warning("the result {} belongs to no payment", resultCode);
  Charge charge = std::move(*m_open);
  m_open.reset();
  m_givingUp.stop();
  Log::d(fmt::format("OnPayHandleResult___{}__{}__{}", resultCode, charge.requestCode, charge.chargeId));

  if (!charge.isOverdue) announceEnd();
  bool isPaid = resultCode == PaymentResultCode::PAYMENT_SUCCESS;
  bool isGranted = resultCode != PaymentResultCode::PAYMENT_CANCEL && record(charge, isPaid);
  if (isPaid && !isGranted && charge.isOverdue)
    Console::error("the payment of {} came too late for whoever had asked for it", charge.chargeId);
  onPayResult.emit(charge.requestCode, resultCode, charge.chargeId, isGranted);
  charge.answer(isPaid, charge.chargeId, charge.entry.nums);
  if (isPaid) Preferences::commit();  // whoever has asked for an upgrade gives it only now
}

void PaymentManager::OnCancel(int code) {
  Log::d("cancel payment");
  OnPayHandleResult(code, -1, -1);
}

// True when the player has got goods for it.
bool PaymentManager::record(const Charge& charge, bool isPaid) {
  checkCurDay();
  if (isPaid) {
    auto point = getChargeItem(charge.chargeId);  // an update may have removed it
    SetPaySuccessTimes(charge.chargeId);
    addPaid(point ? point->money : 0);
  }
  return isPaid && grant(charge);
}

bool PaymentManager::grant(const Charge& charge) {
  ItemManager& items = *ItemManager::instance;
  switch (charge.item.type) {
    case ChargeType::ITEM:
      items.AddItem(charge.item.itemId, charge.entry.nums);
      return true;
    case ChargeType::MULTIPLE:
      for (const ChargeItemContent& entry : charge.item.content) items.AddItem(entry.itemId, entry.nums);
      return true;
    default:
      return false;
  }
}
