/*
 * Starts the publisher's control and the advertisements, and translates between the publisher's
 * types and WAdsAPI. Init sets mInf, which also marks that the start has been made. Requests to
 * show something go on to WAdsAPI, whose plain yes or no is widened here into a type and a result
 * code.
 */
#include "services/ads/ZLQSDK.h"

#include "core/log/Log.h"
#include "engine/base/Console.h"
#include "engine/base/Dates.h"
#include "engine/base/Numbers.h"
#include "engine/storage/Preferences.h"
#include "services/ads/WAdsAPI.h"
#include "services/publisher/ZLQControl.h"

const Names& names(AdPlayResultCode) {
  using Code = AdPlayResultCode;
  static const Names table{
      {"成功", Code::成功},
      {"VIP跳过", Code::VIP跳过},
      {"CD", Code::CD},
      {"上限", Code::上限},
      {"其他广告播放中", Code::其他广告播放中},
      {"无数据", Code::无数据},
      {"跳过", Code::跳过},
      {"未知", Code::未知}};
  return table;
}

namespace {

PushType kindOf(int posType) {
  return posType < 0 ? PushType::Video : PushType::AD;
}

void noteFirstDay() {
  constexpr const char* kFirstDay = "first_open_day_";
  // Only the first start writes the day; later ones find it and leave it.
  if (!Preferences::getText(kFirstDay).empty()) return;
  Preferences::setText(kFirstDay, Date::now().text("yyyy_M_d"));
  Preferences::commit();
}

}  // namespace

void ZLQSDK::Init(std::shared_ptr<SDKCallback> callback) {
  Log::d("Init ZLQSDK");
  // The default callback below keeps mInf filled even when none is given, so a second call ends
  // here. This also holds after a failed start, which is not repeated.
  if (*mInf) return;
  *mInf = callback ? std::move(callback) : std::make_shared<DefaultSDKCallback>();
  noteFirstDay();
  // An exception from the control also skips InitSDK, but the game goes on.
  try {
    ZLQControl::start();
    WAdsAPI::InitSDK();
  } catch (const std::exception& error) {
    Console::warning("Init ZLQSDK Fail:{}", error.what());
  }
}

void ZLQSDK::ShowAdAndVideo(int posType, const Result& result) {
  Log::d("ShowAdAndVideo >>> " + toText(posType));
  auto answered = [result, type = kindOf(posType)](bool isShown) {
    // WAdsAPI gives no reason for a failure, so each one is reported as 未知, with time 0.
    if (result) result(isShown, type, isShown ? AdPlayResultCode::成功 : AdPlayResultCode::未知, 0);
  };
  WAdsAPI::ShowAd(posType, Callback<bool>(answered));
}

bool ZLQSDK::checkCanDisplayVideoEnter(int posType) {
  return WAdsAPI::checkCanShowEnter(AdType::Video, posType);
}

void ZLQSDK::GetGamePromotionData(bool, int, const Promoted& callback) {
  Log::d("GetGamePromotionData");
  callback({});
}

std::string ZLQSDK::getCountryCode() {
  return ZLQControl::getUserImpl().getCountry();
}
