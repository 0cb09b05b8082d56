/*
 * Unpacks a bundle's description into cloned items, multiplying each listed count by the number of
 * bundles.
 */
#include "core/items/Combination.h"

#include "core/tables/LevelValues.h"
#include "engine/base/Console.h"

ItemManager::Items Combination::contentOf(const Item& item, int count) {
  ItemManager::Items items;
  if (item.tag != TagString::Combination) return items;
  for (const std::string& entry : split(item.descriptionText, '+')) {
    // For "20_1" and a count of 3 this makes 60 of item 1. A missing number reads as -1 and fails
    // the test below.
    LevelValues<int> numbers(entry, '_', -1);
    int each = numbers.exact(1), itemId = numbers.exact(2);
    if (itemId > 0 && each > 0)
      items.push_back(ItemManager::instance->CloneItem(itemId, each * count));
    else
      Console::warning("\"{}\" in item {} is no count with an item", entry, item.itemId);
  }
  return items;
}
