/*
 * Keeps the items of the companions who go along, one saved value for each place, and treats them
 * as a list. Changes pass through `setICurrentIDs`, which closes gaps before it saves. The calls
 * for a single current item throw.
 */
#include "ui/gear/companions/CompanionManager.h"

namespace {

constexpr const char* kSeveral = "several companions go along";

Saved<int> companionIn(int slot) {
  return {"companion_itemID_" + toText(slot), Store::Scrambled, -1};
}

}  // namespace

CompanionManager::CompanionManager() : RecordManager("CompanionAttr", companionIn(0)) {
  Initialize();
}

std::vector<int> CompanionManager::getCurrentItemIDs() const {
  std::vector<int> items;
  for (int slot = 0; slot < kSlots; ++slot) items.push_back(companionIn(slot));
  return items;
}

void CompanionManager::setICurrentIDs(std::vector<int> itemIDs) {
  // Dropping each -1 and then filling up moves empty places to the end: -1, 7, 9 is saved as 7, 9,
  // -1. Items beyond the third are cut off.
  std::erase(itemIDs, -1);
  itemIDs.resize(kSlots, -1);
  for (int slot = 0; slot < kSlots; ++slot) companionIn(slot) = itemIDs[slot];
}

bool CompanionManager::isCurrentItemID(int itemID) const {
  // Asked for -1, this tells whether a place is empty.
  return std::ranges::count(getCurrentItemIDs(), itemID) > 0;
}

void CompanionManager::setCurrentItemIDByIndex(int slot, int itemID) {
  std::vector<int> items = getCurrentItemIDs();
  // `at` throws for a slot out of range. The item may end up further forward: slot 2 of 7, -1, -1
  // becomes slot 1 once the gap closes.
  items.at(slot) = itemID;
  setICurrentIDs(items);
}

bool CompanionManager::setCurrentItemID(int itemID) {
  if (isCurrentItemID(itemID)) return false;
  setCurrentItemIDByIndex(kSlots - 1, itemID);
  return true;
}

int CompanionManager::getCurrentFighting() const {
  int sum = 0;
  for (int item : getCurrentItemIDs())
    if (auto companion = records.find(item)) sum += companion->fighting();
  return sum;
}

int CompanionManager::ICurrentID() const {
  throw std::logic_error(kSeveral);
}
void CompanionManager::setICurrentID(int) {
  throw std::logic_error(kSeveral);
}
