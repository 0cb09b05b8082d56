// How much the player has paid, in yuan, and how often for which charge point. `PaymentManager` has these operations too.
#pragma once

#include <memory>

#include "engine/base/Callback.h"
#include "engine/base/Global.h"

struct PayInfo;

class PayRecords {
 public:
  // True once payments are possible. Whoever comes earlier sets `onResult`.
  static inline Global<bool> isInited;
  static inline Global<Callback<>> onResult;

  void LoadPayLog();   // at the start of the game
  void checkCurDay();  // before each payment is written down

  std::shared_ptr<PayInfo> getChargeInfo() const { return m_oldLog; }  // of an earlier version; or none

  float getChargeCount() const { return m_totalPay; }
  float getChargePriceCountForToday() const { return m_curDayPayTotal; }
  // Since the start of the game or of the day.
  float getChargeCountForGame() const { return m_curGamePayTotal; }

  static int GetPaySuccessTimes(int chargeId);
  static void SetPaySuccessTimes(int chargeId);  // one more

  // Runs that the player has survived today. From the 15th on, one is free.
  void addSusuivalCount();
  bool checkIsSusuivalFree();

 protected:
  void addPaid(float money);

 private:
  void takeOverOldLog();
  void setTotals(float total, float ofDay);
  void setDate(const std::string& date);

  std::shared_ptr<PayInfo> m_oldLog;  // in the session that has taken it over
  float m_totalPay = 0, m_curDayPayTotal = 0, m_curGamePayTotal = 0;
  std::string m_curDateStr;
  int m_susuivalCount = 0;
};
