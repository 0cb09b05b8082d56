// Shows advertisements of the publisher.
#pragma once

#include <functional>

#include "engine/base/Names.h"

enum class PushType { AD = 0, Video = 1, ZLQWall = 3 };

enum class AdPlayResultCode { 成功, VIP跳过, CD, 上限, 其他广告播放中, 无数据, 跳过, 未知 };
const Names& names(AdPlayResultCode);

struct ZLQSDK {
  using Result = std::function<void(bool isShown, PushType type, AdPlayResultCode code, int time)>;

  static void Init() {}  // so far nothing of it has to be started

  // A rewarded video for a place below 0, and a picture for all others.
  static void ShowAdAndVideo(int posType, const Result& result = nullptr);
  static bool hasAdType(int) { return true; }
  static bool checkCanDisplayVideoEnter(int posType);  // a panel may offer a video there
};
