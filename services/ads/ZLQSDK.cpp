#include "services/ads/ZLQSDK.h"

#include "engine/device/DeviceClass.h"
#include "services/device/StringCallback.h"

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

constexpr const char* kVideos = "com.games.qd.sdks.RewardedVideo";
constexpr int kHelpInRun = -7;  // so far the only place that offers videos

void showVideo(DeviceClass& videos, const ZLQSDK::Result& result) {
  auto answered = [result](const std::string& text) {
    bool isWatched = text == "1";
    result(isWatched, PushType::Video, isWatched ? AdPlayResultCode::成功 : AdPlayResultCode::未知, 0);
  };
  StringCallback& receiver = StringCallback::createCallback("Video", Callback<std::string>(answered));
  videos.call("show", {receiver.object().name()});
}

}  // namespace

bool ZLQSDK::checkCanDisplayVideoEnter(int posType) {
  return posType == kHelpInRun && DeviceClass::named(kVideos);
}

// There are no other advertisements yet, so each call for one is answered at once.
void ZLQSDK::ShowAdAndVideo(int posType, const Result& result) {
  if (!result) return;
  if (checkCanDisplayVideoEnter(posType)) return showVideo(*DeviceClass::named(kVideos), result);
  result(false, posType < 0 ? PushType::Video : PushType::AD, AdPlayResultCode::无数据, 0);
}
