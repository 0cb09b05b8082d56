// The monthly gift: the operator of the SIM card bills it each month, and the player claims a reward each day. It is for sale once
// its charge points are registered:
//
//   MonthGiftManager::SetMonthGiftChargeId(MonthGiftTypeEnum::移动, 40);
//
// What the player has is stored for each operator.
#pragma once

#include <map>

#include "core/toolkit/Answer.h"
#include "engine/base/Global.h"
#include "engine/base/Names.h"
#include "services/prices/chargeConfig.h"

class Text;

enum class MonthGiftTypeEnum { 无, 电信, 联通, 移动 };  // who bills it
const Names& names(MonthGiftTypeEnum);

enum class MonthGiftStatusType { 未订购, 可领取, 已领取 };

// Offers the gift in place of a charge. One of the two answers is enough, and an offer that is dropped was not shown.
struct MonthGiftCallbackParam {
  int reqCode = -1, chargeId = 0;  // of that charge
  bool isGiftCharge = false;
  std::string title;
  int monthPriceType = 0;
  MonthGiftTypeEnum giftType = MonthGiftTypeEnum::无;
  Callback<bool> OnPlayerCallback;  // true: he takes the gift
  Answer<> doNotShowMonthUICallback;
};

// Asks whether the player still wants the charge when he does not take the gift.
struct MonthGiftCallOriChargeParam {
  int reqCode = -1;
  chargeConfig oriCInfo, monthCInfo;
  MonthGiftTypeEnum giftType = MonthGiftTypeEnum::无;
  Answer<bool> OnPlayerCallback;
};

class MonthGiftManager {
 public:
  using Reward = Callback<bool, bool>;  // it worked; the gift was bought, and not only claimed

  static void Initialize(Reward reward, Callback<MonthGiftCallbackParam> offer);
  static void Register_CancelMontyCharge_ConfirmOriCharge_Callback(
      Callback<MonthGiftCallOriChargeParam> confirm);
  static void CallGameMonthUI(MonthGiftCallbackParam param);
  static void CallBuyOriChargeConfirm(int reqCode, MonthGiftTypeEnum type, const chargeConfig& oriCInfo,
                                      const chargeConfig& monthCInfo, Answer<bool> callback);

  static MonthGiftTypeEnum MonthGiftType();

  static void SetMonthGiftChargeId(MonthGiftTypeEnum type, int chargeId);
  static void SetMonthGiftChargeId(MonthGiftTypeEnum type, std::vector<int> chargeIds);
  static int GetMonthGiftChargeId(MonthGiftTypeEnum type, int index = -1);  // -1: at the present price
  static int MonthGiftPriceUse();
  static bool IsMonthGiftCharge(int chargeId);

  static MonthGiftStatusType MonthGiftStatus();
  static bool GetIsMonthGiftHasBuy() { return MonthGiftStatus() != MonthGiftStatusType::未订购; }
  static int GetMonthGiftGetTimes();
  static bool GetHasMonthGift();  // it can be shown
  static int AlreadyBuyMontyGiftPriceType();
  static void SetAlreadyBuyMontyGiftPriceType(int priceType);  // below 0: the subscription has ended
  static int VIPStatusFromServer();
  static void SetVIPStatusFromServer(int status);
  static void SetMonthGiftHasGetTimes(MonthGiftTypeEnum type, int times);

  static void OnBuyMonthGiftButtonClick(Reward callback = {});  // buys it, or claims what is due today
  static void subscribe(int priceType);                         // it is paid; the first reward comes at once

  // They show the state, and hide when there is no gift.
  static void AddMonthGiftUIText(Ref<Text> text);
  static void RemoveMonthGiftUIText(Ref<Text> text);
  static void AddMonthGiftUIButton(Ref<Object> button);
  static void RemoveMonthGiftUIButton(Ref<Object> button);

  static inline Global<std::map<MonthGiftTypeEnum, std::vector<int>>> chargeIdMaps;
  static inline Global<Reward> OnMonthGiftRewardCallback;
  static inline Global<Callback<MonthGiftCallbackParam>> OnMonthGiftUIShowCallback;
  static inline Global<Callback<MonthGiftCallOriChargeParam>> mCallOriChargeCallback;
  static inline Global<std::vector<Ref<Object>>> monthGiftBtns;
  static inline Global<std::vector<Ref<Text>>> monthGiftBtnTexts;

 private:
  static void buy(Reward callback);
  static void claim();
  static void refreshTexts();
  static void refreshButtons();
};
