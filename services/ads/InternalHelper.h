// Decides whether an advertisement is shown and which one, and brings its result to whoever has asked.
#pragma once

#include "engine/base/Callback.h"
#include "services/ads/AdDetail.h"

struct EventData;

enum class AdStatus {
  VIP,
  NO_ADVANCE,
  RATE_SKIP,
  NO_CONFIG,
  NO_READY,
  ERROR,
  PLAYING,  // also for one that begins to play now
  PALY_TIMES_LIMIT,
  READY,
};

struct InternalHelper {
  struct Request {
    int position = 0;
    AdType pool = AdType::AD;
    Callback<bool> callback;  // gets exactly one answer: whether it was played to its end
    bool bottom = false;      // of a banner
    std::string bgColor;
  };

  static void init();
  static AdStatus showAd(Request request);
  static int getPos(const EventData& data);  // where the game has shown it
};
