// Sells things for real money.
//
//   PaymentManager::instance->StartBuyItem(-1, ItemID::Diamond, 70, {*this, &Shop::onPaid});
//   void Shop::onPaid(bool isPaid, int chargeId, int count);
//
// Every request gets exactly one answer. A request that cannot begin gets (false, -1, -1) at once, and the call answers
// false; so does every request while another payment is open. Items and packs are the player's before the answer comes,
// upgrades are left to whoever asked.
//
// The request code means nothing here: `onPayResult` hands it on.
#pragma once

#include "core/toolkit/Answer.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Signal.h"
#include "services/payment/PayRecords.h"
#include "services/payment/PaymentResultCode.h"
#include "services/prices/ChargeTables.h"

class PaymentSDK;

class PaymentManager : public Component, public ChargeTables, public PayRecords {
 public:
  static const Class description;
  static inline Singleton<PaymentManager> instance;

  using CallBack_Void_BII = Callback<bool, int, int>;  // paid, the charge point, how many

  bool StartBuyItem(int requestCode, int itemId, int count, const CallBack_Void_BII& callback = {});
  bool StartUpgrade(int requestCode, int toLevel, int itemId, const CallBack_Void_BII& callback = {});
  bool StartOneUpgrade(int requestCode, int itemId, const CallBack_Void_BII& callback = {});
  bool StartPayByTag(int requestCode, const std::string& tag, int count,
                     const CallBack_Void_BII& callback = {});
  bool StartPayment(int chargeId, int requestCode, const CallBack_Void_BII& callback = {});
  // Large sums go through a channel of their own.
  bool StartLargePayment(int chargeId, const CallBack_Void_BII& callback, const std::string& channel);
  bool StartLargePayment(const std::string& tag, const CallBack_Void_BII& callback,
                         const std::string& channel);

  bool CheckCanPay() const;  // no payment is open

  // The request code, the result code, the charge point, and whether the player already has what was paid for.
  Signal<int, int, int, bool> onPayResult;
  static inline Global<Signal<bool>> OnPayEvent;  // true when a payment begins, false when it ends
  static inline Global<Signal<bool, int>> OnPayTriggerEvent;  // the same, with the charge point

  void OnPayHandleResult(int resultCode, int chargeId, int price);
  void OnCancel(int code);

  Ref<PaymentSDK> paymentSdk;

  void onCreated() override;
  void onFirstFrame() override;

 private:
  // What the device has been asked to charge. Its answer names no payment, so only one can be open.
  struct Charge {
    Charge(int requestCode, const CallBack_Void_BII& callback)
        : requestCode(requestCode), answer(std::function(callback), false, -1, -1) {}

    int requestCode;
    int chargeId = 0;
    ChargeItem item;  // as it was then; of type NONE when a charge point is paid for its own sake
    ChargeItemContent entry;
    Answer<bool, int, int> answer;
    int frame = 0;           // in which it began
    bool isOverdue = false;  // nobody waits for it any more, but what was paid is still delivered
  };

  bool startPay(ChargeType type, int requestCode, int itemId, int count, const CallBack_Void_BII& callback);
  bool begin(Charge charge);
  bool beginLarge(Charge charge, const std::string& channel);
  bool open(Charge& charge);
  Routine giveUp();
  static void announceEnd();

  bool record(const Charge& charge, bool isPaid);
  static bool grant(const Charge& charge);

  std::optional<Charge> m_open;
  RoutineSlot m_givingUp;
};
