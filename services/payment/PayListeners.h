// Who asks the player before real money is charged. The panels install both while the game starts; without them, as in many tests,
// nobody is asked. The answer may be given at once or later, and an answer that is dropped means no.
#pragma once

#include <string>

#include "core/toolkit/Answer.h"

struct OnStartPayListener {
  virtual ~OnStartPayListener() = default;

  // True: the listener has taken the answer, and says itself when the payment goes on.
  virtual bool OnStart(int chargeId, Answer<bool>& callback) = 0;
  // The message names the price and what it buys.
  virtual void OnShowGift(int chargeId, const std::string& title, const std::string& message,
                          Answer<bool> callback) = 0;
  virtual void ShowLittleChargeGift() = 0;  // after a payment
};

// These two can be handed over, too, but nobody calls them so far: `OnStartPayListener` confirms, and stores answer like any device.
struct OnPaymentCallBack {
  virtual ~OnPaymentCallBack() = default;
  virtual void ShowConfirm() = 0;
};
struct IOSInf {
  virtual ~IOSInf() = default;
  virtual void OnIOSPayFail() = 0;
  virtual void OnIOSPaySuccess() = 0;
};

struct OnCostCurrencyListener {
  virtual ~OnCostCurrencyListener() = default;

  // The player lacks coins or diamonds. The count is what he gets for the price that the message names.
  virtual void OnCost(int reqCode, int itemId, int requestCount, const std::string& message,
                      Answer<bool> onResult) = 0;
};
