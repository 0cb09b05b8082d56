// An item with the tag "combination" is a bundle of others. Its description lists them with the count first: "20_1+500_2" are 20
// diamonds and 500 coins. Every other list has the item first, see `ItemManager::CloneItems`.
#pragma once

#include "core/items/ItemManager.h"

namespace Combination {

// What is in so many of them; nothing for other items. What cannot be read is logged and left out.
ItemManager::Items contentOf(const Item& item, int count);

}  // namespace Combination
