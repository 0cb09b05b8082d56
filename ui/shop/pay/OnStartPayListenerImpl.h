// Has every payment confirmed, but for those that `CostCurrencyListener` asks about.
#pragma once

#include "services/payment/PayListeners.h"

class OnStartPayListenerImpl final : public OnStartPayListener {
 public:
  bool OnStart(int, Answer<bool>&) override { return false; }
  void OnShowGift(int chargeId, const std::string& title, const std::string& message,
                  Answer<bool> callback) override;
  void ShowLittleChargeGift() override {}

  // Writes the price in a message as buttons do.
  static std::string HandleMsg(const std::string& msg);
};
