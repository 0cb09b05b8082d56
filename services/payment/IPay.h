// The payment service of a device. What a device does not offer does nothing, or answers as here.
#pragma once

#include <string>

class IPay {
 public:
  virtual ~IPay() = default;

  virtual void doInitPayment() = 0;
  virtual void InitOperator() {}
  virtual void SetMobileNet(bool /*isOpen*/) {}

  virtual bool canCharge() { return false; }
  // The answer comes to `JavaInterface`, or never.
  virtual void startPayment(int /*chargeId*/) {}
  virtual void StartLargePayment(int /*chargeId*/, const std::string& /*channel*/) {}
  virtual bool HasLargeCharge() { return false; }

  virtual void exitGame() {}
  virtual bool haveMoreGame() { return false; }
  virtual void startMoreGame() {}
  virtual bool isMusic() { return true; }
  virtual std::string getAbout() { return ""; }
  virtual std::string getHelp() { return ""; }

  // The operator to whom the SIM card belongs: China Telecom, China Mobile or China Unicom.
  virtual bool isCTCard() { return false; }
  virtual bool IsCMUser() { return false; }
  virtual bool isCUCard() { return false; }
  virtual std::string GetPhoneCardSymbol() { return ""; }

  virtual std::string GetBwcCode() { return "0"; }
  virtual bool GetMonthlyStatus() { return false; }  // an operator bills the monthly gift
};
