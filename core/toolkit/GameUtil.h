// Draws by rates, and which pages of the game the player has seen.
#pragma once

#include "core/saved/PlayerUtils.h"
#include "core/toolkit/Lots.h"
#include "core/toolkit/OstrunMonoUtil.h"

namespace GameUtil {

using OstrunMonoUtil::SetLayer;

// The place whose share of the sum `p` falls into; 0 beyond all of them.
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
