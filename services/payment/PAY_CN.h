// Pays through the device's own payment service.
#pragma once

#include "engine/device/Bridge.h"
#include "services/payment/IPay.h"

// Which operator's card is in the phone is asked in two ways: isCTCard and IsCMUser have a Java
// method each, while isCUCard compares the stored card symbol.
class PAY_CN : public IPay {
 public:
  void doInitPayment() override;
  void InitOperator() override;
  void SetMobileNet(bool isOpen) override;
  bool canCharge() override { return bool(mJavaClass); }
  void startPayment(int chargeId) override;
  void StartLargePayment(int chargeId, const std::string& channel) override;
  bool HasLargeCharge() override;
  void exitGame() override;
  bool haveMoreGame() override;
  void startMoreGame() override;
  bool isMusic() override;
  std::string getAbout() override;
  std::string getHelp() override;
  bool isCTCard() override;
  bool IsCMUser() override;
  bool isCUCard() override;
  std::string GetPhoneCardSymbol() override;
  std::string GetBwcCode() override;

 private:
  // Empty until doInitPayment has run, and until then canCharge says no.
  Bridge mJavaClass;
  // Empty means not known yet.
  std::string phoneCardSymbl;
};
