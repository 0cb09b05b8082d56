// Stands in for the payment service while the level editor is running: whoever edits says how a payment ends.
#pragma once

#include "services/payment/IPay.h"

class PAY_Editor : public IPay {
 public:
  void doInitPayment() override {}
  bool canCharge() override { return true; }
  void startPayment(int chargeId) override;
  void StartLargePayment(int chargeId, const std::string& channel) override;
  bool HasLargeCharge() override { return true; }
  std::string getAbout() override { return "关于文本--PC"; }
  std::string getHelp() override { return "帮助文本--PC"; }
};
