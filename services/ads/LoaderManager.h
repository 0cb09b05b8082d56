// Keeps a stock of advertisements that are ready to be shown: it loads, waits, tries again and counts what was played.
#pragma once

#include <string>

#include "services/ads/AdDetail.h"

struct LoaderManager {
  static void startInit();                                        // once the configuration is there
  static void startLoad(AdType pool, const std::string& reason);  // only if the pool wants more

  static AdUnit getReadyAd(AdType pool);  // the most valuable; none when nothing is ready
  static void removeReady(const AdUnit& unit);
};
