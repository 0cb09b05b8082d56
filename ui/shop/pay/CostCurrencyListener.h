// Offers coins or diamonds to whoever lacks them: for money, or a few of them for a video.
#pragma once

#include "services/payment/PayListeners.h"

class CostCurrencyListener final : public OnCostCurrencyListener {
 public:
  void OnCost(int reqCode, int itemId, int requestCount, const std::string& message,
              Answer<bool> onResult) override;

 private:
  static void OnVideoSuccess(int itemId);
};
