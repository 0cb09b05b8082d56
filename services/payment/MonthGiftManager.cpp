/*
 * Keeps the monthly gift: which operator it belongs to, whether it is bought and whether today's
 * reward was claimed. The state is saved through PlayerUtils under keys that begin with the
 * operator's name, so another SIM card can lead to another state. A click on the button claims a
 * reward that is due, or starts a payment whose success ends in subscribe(). Both ways note the
 * claim before the reward callback runs, and that callback has to be set through Initialize()
 * beforehand.
 */
#include "services/payment/MonthGiftManager.h"

#include "core/log/Log.h"
#include "core/saved/PlayerUtils.h"
#include "core/time/Days.h"
#include "engine/ui/Text.h"
#include "services/facade/TavrinManager.h"
#include "services/facade/TavrinSDK.h"
#include "services/payment/PaymentManager.h"
#include "services/payment/PaymentSDK.h"
#include "services/server/ServerData.h"

const Names& names(MonthGiftTypeEnum) {
  using enum MonthGiftTypeEnum;
  // These names are the beginnings of the saved keys, so a changed name would cut players off from
  // what they have saved under it.
  static const Names table{{"无", 无}, {"电信", 电信}, {"联通", 联通}, {"移动", 移动}};
  return table;
}

namespace {

constexpr int kNone = -1;
constexpr int kSubscribed = 1;  // as the server says it
constexpr int kDaysOfMonth = 30;

// The status is the index, so the order has to follow the values of MonthGiftStatusType.
constexpr const char* kCaptions[] = {"立即订购", "可领取", "已领取"};

constexpr const char* kClaims = "monty_gift_get_total_count";
constexpr const char* kPrice = "__month_gift_price_type_";
constexpr const char* kServerStatus = "_monty_vip_values__";
constexpr const char* kLastClaim = "monty_gift_last_get_day";

std::string keyOf(MonthGiftTypeEnum type, const std::string& key) {
  return *names(type).nameOf(int(type)) + key;
}
std::string keyNow(const std::string& key) {
  return keyOf(MonthGiftManager::MonthGiftType(), key);
}
// The day is part of the key. On a new day nothing is saved under it yet, which makes the gift
// claimable again without a reset.
std::string keyOfToday() {
  return keyNow("monty_gift_set_get_day" + dayText(Date::now(), '_'));
}

// These operators end the subscription only when the player does.
bool isEndless(MonthGiftTypeEnum type) {
  return type == MonthGiftTypeEnum::联通 || type == MonthGiftTypeEnum::移动;
}

bool isBilled() {
  PaymentManager* payments = PaymentManager::instance.get();
  return payments && payments->paymentSdk && payments->paymentSdk->MonthlyStatus();
}

template <class T>
void enlist(std::vector<Ref<T>>& list, Ref<T> entry) {
  if (entry && std::ranges::count(list, entry) == 0) list.push_back(entry);
}
template <class T>
void dropDestroyed(std::vector<Ref<T>>& list) {
  std::erase_if(list, [](const Ref<T>& entry) { return !entry; });
}

}  // namespace

void MonthGiftManager::Initialize(Reward reward, Callback<MonthGiftCallbackParam> offer) {
  *OnMonthGiftRewardCallback = std::move(reward);
  *OnMonthGiftUIShowCallback = std::move(offer);
}
void MonthGiftManager::Register_CancelMontyCharge_ConfirmOriCharge_Callback(
    Callback<MonthGiftCallOriChargeParam> confirm) {
  *mCallOriChargeCallback = std::move(confirm);
}

void MonthGiftManager::CallGameMonthUI(MonthGiftCallbackParam param) {
  (*OnMonthGiftUIShowCallback)(std::move(param));
}
void MonthGiftManager::CallBuyOriChargeConfirm(
    int reqCode, MonthGiftTypeEnum type, const chargeConfig& oriCInfo, const chargeConfig& monthCInfo,
    Answer<bool> callback) {
  // With nobody registered to ask the player, the answer is true at once.
  if (!*mCallOriChargeCallback) return callback(true);
  (*mCallOriChargeCallback)({reqCode, oriCInfo, monthCInfo, type, std::move(callback)});
}

MonthGiftTypeEnum MonthGiftManager::MonthGiftType() {
  using Sdk = TavrinSDK;
  if (Sdk::IsCMMM()) return MonthGiftTypeEnum::无;
  // A card counts only when the SDK reports neither of the other two operators. A China Telecom
  // card alone, with IsCU() true, fails all three tests and gives no gift.
  if (PaymentSDK::isCTCard() && !Sdk::IsCM() && !Sdk::IsCU()) return MonthGiftTypeEnum::电信;
  if (PaymentSDK::isCUCard() && !Sdk::IsCM() && !Sdk::IsCX()) return MonthGiftTypeEnum::联通;
  if (PaymentSDK::IsCMUser() && !Sdk::IsCX() && !Sdk::IsCU()) return MonthGiftTypeEnum::移动;
  return MonthGiftTypeEnum::无;
}

// --- charge points

void MonthGiftManager::SetMonthGiftChargeId(MonthGiftTypeEnum type, int chargeId) {
  (*chargeIdMaps)[type].push_back(chargeId);
}
// Replaces the list, while the overload for a single id adds to it. The position of an id is its
// price type.
void MonthGiftManager::SetMonthGiftChargeId(MonthGiftTypeEnum type, std::vector<int> chargeIds) {
  (*chargeIdMaps)[type] = std::move(chargeIds);
}

int MonthGiftManager::GetMonthGiftChargeId(MonthGiftTypeEnum type, int index) {
  auto found = chargeIdMaps->find(type);
  if (found == chargeIdMaps->end() || found->second.empty()) return kNone;
  const std::vector<int>& ids = found->second;
  // A negative index stands for the price in use. One that is too high takes the last id: with two
  // ids, index 5 gives the second. The list must not be empty here, or the upper bound would be
  // -1.
  return ids[std::clamp(index < 0 ? MonthGiftPriceUse() : index, 0, int(ids.size()) - 1)];
}

int MonthGiftManager::MonthGiftPriceUse() {
  int bought = AlreadyBuyMontyGiftPriceType();
  // A gift that is bought keeps its price, whatever the server says now. For others the server
  // decides, and a missing or negative number becomes 0.
  if (bought >= 0 && GetIsMonthGiftHasBuy()) return bought;
  return std::max(ServerData::GetIntParam("MonthGiftPriceUse", kNone), 0);
}

bool MonthGiftManager::IsMonthGiftCharge(int chargeId) {
  return std::ranges::any_of(
      *chargeIdMaps, [=](const auto& entry) { return std::ranges::count(entry.second, chargeId) > 0; });
}

// --- what the player has

MonthGiftStatusType MonthGiftManager::MonthGiftStatus() {
  MonthGiftTypeEnum type = MonthGiftType();
  int claims = PlayerUtils::GetInt(keyOf(type, kClaims), kNone);
  // Below 1 nothing was claimed, and above 30 the month is over unless the subscription is
  // endless: 31 claims end it for 电信 but not for 联通. If the operator still bills it, the count
  // restarts at 0, so asking for the status can write to the saved data.
  if (claims < 1 || (claims > kDaysOfMonth && !isEndless(type))) {
    if (!isBilled()) return MonthGiftStatusType::未订购;
    SetMonthGiftHasGetTimes(type, 0);
  }
  // The count alone is not enough: without a saved price type the gift is not bought, even if the
  // operator bills it.
  if (AlreadyBuyMontyGiftPriceType() < 0) {
    Log::d("本地判断为已订购，经过服务器验证改成未订购");
    return MonthGiftStatusType::未订购;
  }
  return PlayerUtils::GetInt(keyOfToday(), 0) == 1
             ? MonthGiftStatusType::已领取
             : MonthGiftStatusType::可领取;
}

int MonthGiftManager::GetMonthGiftGetTimes() {
  bool isBought = GetIsMonthGiftHasBuy();  // may begin a new month
  int claims = PlayerUtils::GetInt(keyNow(kClaims), kNone);
  return isBought ? std::max(claims, 0) : claims;
}

bool MonthGiftManager::GetHasMonthGift() {
  MonthGiftTypeEnum type = MonthGiftType();
  if (type == MonthGiftTypeEnum::无) return false;
  // An endless subscription is offered only when the server allows it, but whoever has one already
  // keeps seeing the gift.
  if (isEndless(type) && !ServerData::GetBoolParam("IsShowCMMonthlyGift", false) && !GetIsMonthGiftHasBuy())
    return false;
  return GetMonthGiftChargeId(type) > 0;
}

int MonthGiftManager::AlreadyBuyMontyGiftPriceType() {
  return PlayerUtils::GetInt(keyNow(kPrice), kNone);
}
void MonthGiftManager::SetAlreadyBuyMontyGiftPriceType(int priceType) {
  PlayerUtils::Save(keyNow(kPrice), priceType);
  // A negative price type withdraws the gift. The count goes back to -1 with it, so the next claim
  // is number 1 again.
  if (priceType < 0) SetMonthGiftHasGetTimes(MonthGiftType(), kNone);
}
int MonthGiftManager::VIPStatusFromServer() {
  return PlayerUtils::GetInt(keyNow(kServerStatus), kNone);
}
void MonthGiftManager::SetVIPStatusFromServer(int status) {
  PlayerUtils::Save(keyNow(kServerStatus), status);
}
void MonthGiftManager::SetMonthGiftHasGetTimes(MonthGiftTypeEnum type, int times) {
  PlayerUtils::Save(keyOf(type, kClaims), times);
}

// --- buying and claiming

void MonthGiftManager::OnBuyMonthGiftButtonClick(Reward callback) {
  MonthGiftStatusType status = MonthGiftStatus();
  if (status == MonthGiftStatusType::未订购) return buy(std::move(callback));
  bool isDue = status == MonthGiftStatusType::可领取;
  if (!isDue) TavrinManager::ui().refuse("今天已经领取过了");
  // The day is marked only when a callback can hand out the reward; otherwise it would be used up
  // for nothing. In both callbacks the second value is false for a claim and true for a purchase.
  if (isDue && *OnMonthGiftRewardCallback) claim();
  (*OnMonthGiftRewardCallback)(isDue, false);
  callback(isDue, false);
}

void MonthGiftManager::buy(Reward callback) {
  // Holds its own copy of the callback, since the answer may come after buy() has returned.
  // subscribe() calls the reward callback itself, so it is called here only on failure.
  auto hear = [callback](bool isPaid, int, int) {
    isPaid ? subscribe(MonthGiftPriceUse()) : (*OnMonthGiftRewardCallback)(false, true);
    callback(isPaid, true);
  };
  if (!PaymentSDK::isHaveInternet()) {
    TavrinManager::ui().refuse("网络未连接，无法进行购买");
    return hear(false, kNone, kNone);
  }
  PaymentManager::instance->StartPayment(
      GetMonthGiftChargeId(MonthGiftType()), -1, PaymentManager::CallBack_Void_BII(hear));
}

void MonthGiftManager::subscribe(int priceType) {
  // Has to be saved before claim(), which refreshes the texts: their status depends on the price
  // type, and without it the gift would still count as not bought.
  SetAlreadyBuyMontyGiftPriceType(priceType);
  SetVIPStatusFromServer(kSubscribed);
  if (*OnMonthGiftRewardCallback) claim();
  (*OnMonthGiftRewardCallback)(true, true);
}

// Notes that today's reward was given.
void MonthGiftManager::claim() {
  MonthGiftTypeEnum type = MonthGiftType();
  SetMonthGiftHasGetTimes(type, std::max(PlayerUtils::GetInt(keyOf(type, kClaims), kNone), 0) + 1);
  PlayerUtils::Save(keyOf(type, kLastClaim), Date::now().text(Date::kShortDate));
  // Comes before refreshTexts(), which reads this mark to choose the caption.
  PlayerUtils::Save(keyOfToday(), 1);
  refreshTexts();
}

// --- what shows it

void MonthGiftManager::AddMonthGiftUIText(Ref<Text> text) {
  enlist(*monthGiftBtnTexts, text);
  refreshTexts();
}
void MonthGiftManager::RemoveMonthGiftUIText(Ref<Text> text) {
  std::erase(*monthGiftBtnTexts, text);
}
void MonthGiftManager::AddMonthGiftUIButton(Ref<Object> button) {
  enlist(*monthGiftBtns, button);
  refreshButtons();
}
void MonthGiftManager::RemoveMonthGiftUIButton(Ref<Object> button) {
  std::erase(*monthGiftBtns, button);
}

void MonthGiftManager::refreshTexts() {
  dropDestroyed(*monthGiftBtnTexts);
  // Without texts the status is not asked for, which also spares the writing it may do.
  if (monthGiftBtnTexts->empty()) return;
  const char* caption = kCaptions[int(MonthGiftStatus())];
  for (const auto& text : *monthGiftBtnTexts) text->setText(caption);
}
void MonthGiftManager::refreshButtons() {
  dropDestroyed(*monthGiftBtns);
  if (monthGiftBtns->empty()) return;
  bool hasGift = GetHasMonthGift();
  for (const auto& button : *monthGiftBtns) button->setActive(hasGift);
}
