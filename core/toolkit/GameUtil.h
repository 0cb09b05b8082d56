// Draws lots by rates, and remembers which pages the player has opened.
#pragma once

#include "core/saved/PlayerUtils.h"
#include "core/toolkit/Lots.h"
#include "core/toolkit/OstrunMonoUtil.h"

namespace GameUtil {

using OstrunMonoUtil::SetLayer;

// The index at which the sum of the rates first exceeds `p`; 0 when it never does.
inline int GetIDByRateArray(const std::vector<int>& rates, int p) {
  return Lots::byRate(rates, p);
}

inline bool isFirstEnterPage(const std::string& pageName) {
  return PlayerUtils::GetInt("enter_" + pageName, 0) == 0;
}
inline void SaveEnterPage(const std::string& pageName) {
  PlayerUtils::Save("enter_" + pageName, 1);
}

}  // namespace GameUtil
