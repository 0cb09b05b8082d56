// Sells things for real money.
//
//   PaymentManager::instance->StartBuyItem(-1, ItemID::Diamond, 70, {*this, &Shop::onPaid});
//   void Shop::onPaid(bool isPaid, int chargeId, int count);
//
// Whatever was paid for is the player's before the answer comes, and whatever becomes of the panel that asked. Panels that sell
// something call `GameHelper::dealPay` (ui/shop/pay), which also pays with coins and diamonds.
//
// The player is asked first, here and nowhere else, and while he thinks about it a run is paused. Only then the device is asked.
// Before the question he may be offered the monthly gift, see `MonthGiftManager`.
//
// Every request gets one answer. A request that cannot begin gets (false, -1, -1) at once, and the call answers false; so does
// every request while another payment is open. After five minutes, or when the player does not want to wait, the answer is no, but a
// "paid" still delivers. So it does after the device has said no.
//
// The request code means nothing here: `onPayResult` hands it on.
#pragma once

#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Signal.h"
#include "services/payment/OpenPayments.h"
#include "services/payment/PayListeners.h"
#include "services/payment/PayRecords.h"
#include "services/payment/PaymentResultCode.h"
#include "services/prices/ChargeTables.h"

class PaymentSDK;
enum class MonthGiftTypeEnum;

class PaymentManager : public Component, public ChargeTables, public PayRecords {
 public:
  static const Class description;
  static inline Singleton<PaymentManager> instance;

  using CallBack_Void_BII = LateCallback<bool, int, int>;  // paid, the charge point, how many

  bool StartBuyItem(int requestCode, int itemId, int count, const CallBack_Void_BII& callback = {},
                    const PaidThing& thing = {});
  bool StartUpgrade(int requestCode, int toLevel, int itemId, const CallBack_Void_BII& callback = {},
                    const PaidThing& thing = {});
  bool StartOneUpgrade(int requestCode, int itemId, const CallBack_Void_BII& callback = {},
                       const PaidThing& thing = {});
  // `more` comes with the pack: ",103_1,104_1". For `isWanted` see `PaidThing`.
  bool StartPayByTag(int requestCode, const std::string& tag, int count,
                     const CallBack_Void_BII& callback = {}, const std::string& more = "",
                     const std::function<bool()>& isWanted = {});
  bool StartPayment(int chargeId, int requestCode, const CallBack_Void_BII& callback = {});
  // For a charge point at which a page of the maker sells something else: "1_2_500", as `SDKRewards` reads it.
  bool StartOffer(int chargeId, const std::string& offer, const CallBack_Void_BII& callback);
  // Large sums go through a channel of their own.
  bool StartLargePayment(int chargeId, const CallBack_Void_BII& callback, const std::string& channel);
  bool StartLargePayment(const std::string& tag, const CallBack_Void_BII& callback,
                         const std::string& channel);

  bool CheckCanPay() const;         // no payment is open
  bool isOpen(int chargeId) const;  // the device has been asked for it, and has not answered
  void StopWaiting();               // whoever asked hears no, and what is paid after that still comes

  // Some phones report a paid order only by its charge point, mostly at the next start. Whoever takes it has to deliver what it
  // returns, and to store that before the next commit: the payment is closed. A charge without goods belongs to no payment that is
  // known; none means that the player has them already.
  std::optional<Charge> TakeOrder(int chargeId);
  Charge chargeAt(int chargeId) const;  // what the tables sell there

  void SetPaymentListener(std::shared_ptr<OnStartPayListener> listener);
  void RegisterCostCurrencyCallback(std::shared_ptr<OnCostCurrencyListener> listener);
  void RegisterCallBack(std::shared_ptr<OnPaymentCallBack> listener) {
    mPaymentCallBack = std::move(listener);
  }
  void RegisterIOSCallback(std::shared_ptr<IOSInf> listener) { mIOSCallback = std::move(listener); }

  // What the newest request is for; both are empty for a charge point without a row.
  std::shared_ptr<ChargeItem> getNearChargeItem() const { return m_newest.item; }
  std::optional<ChargeItemContent> getNearChargeItemContent() const { return m_newest.entry; }

  // The request code, the result code, the charge point, and whether the player already has what was paid for.
  Signal<int, int, int, bool> onPayResult;
  static inline Global<Signal<bool>> OnPayEvent;  // true when a payment begins, false when it ends
  // The same for what the device is asked, with the charge point.
  static inline Global<Signal<bool, int>> OnPayTriggerEvent;

  void OnPayHandleResult(int resultCode, int chargeId, int price);
  void OnCancel(int code);
  void OnCancel() { OnPayHandleResult(PaymentResultCode::PAYMENT_NORESULT, -1, -1); }
  void OnConfirm();      // pays what `mLastRecord` names; no payment is written there
  void ClearRecord() {}  // so there is nothing to forget

  bool IsNeedShowMonthGiftUI(float money) const;  // in place of a charge of so many yuan
  static void PrintOnTest(const std::string& text);

  Ref<PaymentSDK> paymentSdk;

  void onCreated() override;
  void onFirstFrame() override;

 private:
  bool startPay(ChargeType type, int requestCode, int itemId, int count, const CallBack_Void_BII& callback,
                const PaidThing& thing);
  bool begin(Payment payment);
  bool isAsking() const { return mPayListener && mCostCurrencyCallback; }
  void ask(const chargeConfig& point);
  void confirm(bool isConfirmed);
  void ShowMonthGiftUI(int requestCode, const chargeConfig& point);
  void buyMonthGift(MonthGiftTypeEnum type);
  void confirmWithoutGift(MonthGiftTypeEnum type);
  void goOn();
  bool charge(Payment& payment);
  bool refuse(const char* reason) const;
  Routine giveUp();
  static void announceEnd();
  void finish(Payment payment, int resultCode);
  bool record(const Payment& payment, bool isPaid);
  void countPaid(int chargeId);
  void store() const;

  std::shared_ptr<OnStartPayListener> mPayListener;
  std::shared_ptr<OnCostCurrencyListener> mCostCurrencyCallback;
  std::shared_ptr<OnPaymentCallBack> mPaymentCallBack;
  std::shared_ptr<IOSInf> mIOSCallback;
  struct LastPaymentRecord {
    int requestCode = 0, chargeId = 0;
    bool flag = false;
  } mLastRecord;
  Choice m_newest;

  std::optional<Payment> m_asked;    // the player has not answered yet, and the device knows nothing of it
  std::optional<Charge> m_withGift;  // comes with the monthly gift that is being bought
  OpenPayments m_payments;           // that the device knows of
  RoutineSlot m_givingUp;
};
