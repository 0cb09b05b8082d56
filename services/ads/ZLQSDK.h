// The publisher's services: it starts them, shows their advertisements and keeps what they tell.
#pragma once

#include <functional>
#include <map>
#include <memory>

#include "engine/base/Callback.h"
#include "engine/base/Global.h"
#include "engine/base/Names.h"
#include "services/publisher/SDKCallback.h"

enum class PushType { AD = 0, Video = 1, ZLQWall = 3 };

enum class AdPlayResultCode { 成功, VIP跳过, CD, 上限, 其他广告播放中, 无数据, 跳过, 未知 };
const Names& names(AdPlayResultCode);

// Another game of the publisher.
struct GameShowData {
  int id = 0;
  std::string title, icon, description, downloadUrl, img, banner;
  Callback<int> clickEvt;
};

struct ZLQSDK {
  using Result = std::function<void(bool isShown, PushType type, AdPlayResultCode code, int time)>;

  static void Init(std::shared_ptr<SDKCallback> callback = nullptr);  // once; later calls change nothing
  static inline Global<std::shared_ptr<SDKCallback>> mInf;            // hears the publisher's messages

  // A rewarded video for a place below 0, and a picture for all others. The result comes exactly once.
  static void ShowAdAndVideo(int posType, const Result& result = nullptr);
  static bool hasAdType(int) { return true; }
  static bool checkCanDisplayVideoEnter(int posType);  // a panel may offer a video there

  // So far the publisher names no other games.
  using Promoted = Callback<std::vector<GameShowData>>;
  static void GetGamePromotionData(bool isOnlyForOne, int position, const Promoted& callback);
  static void SendGamePromotionLog(int /*position*/, int /*adId*/) {}

  static std::string getCountryCode();

  static inline Global<std::string> serverControlData;
  static inline Global<std::map<std::string, std::string>> serverDynamicData;
  static inline Global<Callback<std::string>> _onGotPackageListDataEvent;  // hears each answer of the server
};
