/*
 * Shows advertisements and hands out rewards for watched videos. A rewarded request is counted,
 * silences the music and waits for the answer of the SDK; the answer lowers the count, may bring
 * the music back, and then runs the reward or explains the refusal. Plain advertisements skip all
 * of that.
 */
#include "ui/shell/ads/Videos.h"

#include "core/data/Channels.h"
#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "engine/base/Numbers.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"

namespace {

// Shared by the gift and its tip, so that both name the same amount.
constexpr int kDiamonds = 10;

// Raised before each rewarded request and lowered once by each answer; a missing or doubled answer
// would upset the music.
Global<int> s_unanswered;  // requests for a video

std::string reasonOf(AdPlayResultCode code) {
  switch (code) {
    case AdPlayResultCode::上限:
      return "今天视频已看完，明天再来!";
    case AdPlayResultCode::CD:
      return "广告CD正在运输途中，请稍候再试！";
    default:
      return "视频未加载完毕或播放失败!";
  }
}

void OnZLQVideoPlayCallback(bool result, PushType type, AdPlayResultCode code,
                            const LateCallback<>& success) {
  // Two quick presses make the count 2. The refusal lowers it to 1 and leaves the music silent
  // under the running video; the answer to that video lowers it to 0.
  bool isLast = --*s_unanswered == 0;  // a second press is refused while the video of the first one plays
  if (result || isLast) (*GameHelper::s_callbackUnPauseMusic)();
  if (result) return success();
  // A failure of another type ends here, without a tip.
  if (type != PushType::Video) return;
  GameHelper::refuse(reasonOf(code));
  bool isUsual =
      code == AdPlayResultCode::无数据 || code == AdPlayResultCode::上限 || code == AdPlayResultCode::CD;
  // Only unexpected codes are logged; having no video, the daily limit and the waiting time are
  // ordinary.
  if (!isUsual) OstrunLog::Error("广告未正常播放： " + std::string(nameOf(code)));
}

}  // namespace

void GameHelper::ShowDomobVideo(DomobVideoPosType posType, const LateCallback<>& successCallback) {
  // Elsewhere nothing is shown and the callback never runs.
  if (!IsANDROID()) return;
  // Places from 0 up bring no reward, so the callback is dropped and the music goes on.
  if (int(posType) >= 0) return ZLQSDK::ShowAdAndVideo(int(posType));
  ++*s_unanswered;
  (*s_callbackPauseMuisc)();
  ZLQSDK::ShowAdAndVideo(
      int(posType), [successCallback](bool result, PushType type, AdPlayResultCode code, int) {
        OnZLQVideoPlayCallback(result, type, code, successCallback);
      });
}

bool GameHelper::HasAdType(PushType pushType) {
  return IsIOS() || (IsANDROID() && ZLQSDK::hasAdType(int(pushType)));
}

void Videos::earn(DomobVideoPosType place, const Function<void()>& gift, const LateCallback<>& then) {
  GameHelper::ShowDomobVideo(
      place, LateCallback<>([gift, then] {
        // The gift comes first, so that a panel refreshed by `then` already finds it.
        gift();
        then();
      }));
}

void Videos::giveDiamonds() {
  ItemManager::instance->AddItem(ItemID::Diamond, kDiamonds);
  UIManager::instance->showAlertTip("获得" + toText(kDiamonds) + "钻石");
}
