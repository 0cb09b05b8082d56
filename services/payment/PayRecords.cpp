/*
 * Keeps what the player has paid in total, today and in the running game, and saves the first two
 * and the date whenever they are set. LoadPayLog comes first and takes over an older log once.
 * Payments then arrive through addPaid, after checkCurDay has settled the date. Successes per
 * charge point and survived runs have counters of their own.
 */
#include "services/payment/PayRecords.h"

#include "core/log/Log.h"
#include "core/saved/DayNumbers.h"
#include "core/saved/MD5Code.h"
#include "core/saved/PlayerUtils.h"
#include "core/saved/Saved.h"
#include "core/tables/PathConfig.h"
#include "core/tables/WTool.h"
#include "core/time/Days.h"
#include "engine/base/Numbers.h"
#include "engine/storage/Files.h"
#include "services/payment/PayInfo.h"

const Record PayItem::description =
    Record::of<PayItem>("PayItem").FIELDS(PayItem, chargeId, priceCount, successCount, failedCount);

const Record PayInfo::description =
    Record::of<PayInfo>("PayInfo").FIELDS(PayInfo, curDateStr, priceCount, curDayItems);

namespace {

constexpr int kSurvivalsBeforeFree = 14;

Saved<int> hasChangeToNewVer{"hasChangeToNewVer", Store::Scrambled};
DayNumbers survivals{"susuivalCount"};

std::string keyOfSuccesses(int chargeId) {
  return "pay_success_times_" + toText(chargeId);
}

}  // namespace

void PayRecords::LoadPayLog() {
  m_curGamePayTotal = 0;
  // The flag is set after the takeover. A game that ends between the two repeats it, and the sums
  // stay right because setTotals overwrites instead of adding.
  if (hasChangeToNewVer != 1) {
    takeOverOldLog();
    hasChangeToNewVer = 1;
  }
  checkCurDay();
  onResult->fire();
  *isInited = true;
}

void PayRecords::takeOverOldLog() {
  std::string file = PathConfig::getFilePath(ConfigType::XML, MD5Code::Encode("_PAY_FILE"));
  PayInfo old;
  if (!Files::exists(file) || !WTool::OpenSerializedInfo(file, old)) return;
  m_oldLog = std::make_shared<PayInfo>(old);
  float ofDay = 0;
  // The old log holds no sum for the day, so its items are added up: 6 and 30 make 36.
  for (const PayItem& item : old.curDayItems) ofDay += item.priceCount;
  setTotals(old.priceCount, ofDay);
  setDate(old.curDateStr);
}

void PayRecords::checkCurDay() {
  std::string today = dayText(Date::now(), '_');
  // An empty date means that none has been set yet, and then nothing is reset.
  if (!m_curDateStr.empty() && m_curDateStr != today) m_curGamePayTotal = 0;
  setDate(today);
}

void PayRecords::addPaid(float money) {
  setTotals(m_totalPay + money, m_curDayPayTotal + money);
  m_curGamePayTotal += money;
}

void PayRecords::setTotals(float total, float ofDay) {
  PlayerUtils::Save("___totalPay", m_totalPay = total);
  PlayerUtils::Save("___curDayPayTotal", m_curDayPayTotal = ofDay);
}

void PayRecords::setDate(const std::string& date) {
  PlayerUtils::Save("___curDateStr", m_curDateStr = date);
}

int PayRecords::GetPaySuccessTimes(int chargeId) {
  return PlayerUtils::GetInt(keyOfSuccesses(chargeId), 0);
}
void PayRecords::SetPaySuccessTimes(int chargeId) {
  PlayerUtils::Save(keyOfSuccesses(chargeId), GetPaySuccessTimes(chargeId) + 1);
}

// Counts on from the member, which checkIsSusuivalFree reads back from storage.
void PayRecords::addSusuivalCount() {
  survivals.save({++m_susuivalCount});
}

bool PayRecords::checkIsSusuivalFree() {
  // A count saved on another day is worth 0.
  m_susuivalCount = survivals.areOfToday() ? survivals.at(1) : 0;
  Log::d(fmt::format("{},{}", survivals.at(0), m_susuivalCount));
  return m_susuivalCount > kSurvivalsBeforeFree;
}
