// The monthly gift, which the operator of the SIM card bills. So far there is none.
#pragma once

class MonthGiftManager {
 public:
  static bool GetIsMonthGiftHasBuy() { return false; }
  static void SetAlreadyBuyMontyGiftPriceType(int /*priceType*/) {}
  static void SetVIPStatusFromServer(int /*status*/) {}
};
