// Tells the statistics how many advertisements this player has seen.
#pragma once

#include "services/ads/AdDetail.h"

struct VideoEvents {
  static void sendEventLogs(AdType pool);  // after one was played
  static bool isFirstDay();                // the day of the latest start is not over
};
