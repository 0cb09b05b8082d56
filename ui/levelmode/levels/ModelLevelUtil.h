// Small helpers of the level mode.
#pragma once

#include "core/items/ItemManager.h"
#include "engine/base/Dates.h"

namespace ModelLevelUtil {

// "2_500,1_20#2_900": the groups stand between "#". An empty group keeps its place.
std::vector<ItemManager::Items> ChangeStringToItemListArray(std::string_view text);

bool Probability(int percent);  // succeeds once in a hundred times even for 0
Date GetNowTime();              // of `steadyNow`, without parts of a second

// How wide a text is, for letters of that size.
int countStringLength(std::string_view text, int size);

}  // namespace ModelLevelUtil
