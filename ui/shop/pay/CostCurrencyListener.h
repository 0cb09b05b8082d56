// Offers coins or diamonds to whoever lacks them: for money, or a few of them for a video.
#pragma once

#include "services/payment/PayListeners.h"

class CostCurrencyListener final : public OnCostCurrencyListener {
 public:
  int itemId = 0;  // the currency of the last question

  void OnCost(int reqCode, int itemId, int requestCount, const std::string& message,
              Answer<bool> onResult) override;
  void OnVideoSuccess() const;
};
