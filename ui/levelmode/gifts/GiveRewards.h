// Gives the player what a table promises, with a sound, and tells him so in one tip.
//
//   GameHelper::giveRewards(items->CloneItems("2_500,1_20"));            // "恭喜您获得:金币X500", and the diamonds below it
#pragma once

#include "core/items/ItemManager.h"

namespace GameHelper {

// `line` tells of one item: {0} is its name and {1} how many.
void giveRewards(const ItemManager::Items& rewards,
                 std::string tip = "恭喜您获得:", std::string_view line = "{0}X{1}\n");

// Of two columns of a table: the items, and how many of each.
ItemManager::Items rewardsOf(const std::vector<int>& ids, const std::vector<int>& counts);

}  // namespace GameHelper
