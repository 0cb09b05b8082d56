// What the game asks of the payment service, and what it knows of the SIM card and the network.
#pragma once

#include "engine/base/Callback.h"
#include "engine/scene/Component.h"
#include "services/payment/IPay.h"

class PaymentSDK : public Component {
 public:
  static const Class description;

  void initPaymentSDK(const Callback<bool>& callback);

  // `PaymentManager` calls these; all others call one of its operations.
  static bool canCharge() { return pay().canCharge(); }
  void startPayment(int chargeId);
  void StartLargePayment(int chargeId, const std::string& channel);

  void exitGame();
  static void InitOperator() { pay().InitOperator(); }
  static void SetMobileNet(bool isOpen) { pay().SetMobileNet(isOpen); }
  static bool haveMoreGame() { return pay().haveMoreGame(); }
  static void startMoreGame() { pay().startMoreGame(); }
  static bool isMusic() { return pay().isMusic(); }
  static std::string getAbout() { return pay().getAbout(); }
  static std::string getHelp() { return pay().getHelp(); }
  static bool isCTCard() { return pay().isCTCard(); }
  static bool IsCMUser() { return pay().IsCMUser(); }
  static bool isCUCard() { return pay().isCUCard(); }
  static std::string GetPhoneCardSymbol() { return pay().GetPhoneCardSymbol(); }
  static bool HasLargeCharge() { return pay().HasLargeCharge(); }
  static std::string BwcCode() { return pay().GetBwcCode(); }
  bool MonthlyStatus() const;

  static bool isHaveInternet();
  static bool IsSpecialUser() { return false; }
  static bool NeedShowSmallGiftPush() { return false; }

  bool mIsMonthlyStatusPC = false;  // the answer of `MonthlyStatus` in the level editor

  void onPaused() override;

 private:
  static IPay& pay();
};
