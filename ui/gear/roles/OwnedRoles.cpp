/*
 * Looks up and changes which roles the player owns and how far they are, entirely through their
 * items in ItemManager, so nothing is kept here that could differ from them.
 */
#include "ui/gear/roles/OwnedRoles.h"

#include <ranges>

#include "core/items/ItemManager.h"

namespace {

auto allRoles() {
  return std::views::iota(0, OwnedRoles::kRoles);
}

// Takes both names of a role: a number below ItemID::Role1 is counted from that item, so 2 becomes
// Role1 + 2, and anything else already is an item.
Item& itemOf(int role) {
  return *ItemManager::instance->GetItem(role < ItemID::Role1 ? role + ItemID::Role1 : role);
}

}  // namespace

int OwnedRoles::levelOf(int role) {
  return std::max(itemOf(role).Level(), 1);
}

bool OwnedRoles::has(int role) {
  return itemOf(role).Count() > 0;
}

bool OwnedRoles::hasAll() {
  return std::ranges::all_of(allRoles(), has);
}

bool OwnedRoles::areAllAtTop() {
  return std::ranges::all_of(allRoles(), [](int role) { return levelOf(role) >= kTopLevel; });
}

void OwnedRoles::unlock(int role) {
  int item = itemOf(role).itemId;
  ItemManager::instance->AddItem(item, 1);
  if (itemOf(item).Level() < 1) ItemManager::instance->UpgradeItemTo(item, 1);
}

void OwnedRoles::raise(int role) {
  ItemManager::instance->UpgradeItem(itemOf(role).itemId, 1);
}

void OwnedRoles::raiseToTop(int role) {
  ItemManager::instance->UpgradeItemTo(itemOf(role).itemId, kTopLevel);
}
