/*
 * Keeps the player's items: it loads the table, indexes it by tag, and changes counts and levels.
 * A change is set in memory, saved, and only then announced through GameEventDispatcher, so
 * listeners find the new value. For an unknown id, find logs and gives none, while GetItem falls
 * back to a blank item.
 */
#include "core/items/ItemManager.h"

#include "core/events/GameEventDispatcher.h"
#include "core/log/Log.h"
#include "core/saved/Saved.h"
#include "core/tables/LevelValues.h"
#include "engine/base/Console.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class ItemManager::description = Class::of<ItemManager>("ItemManager");

namespace {

Saved<int> loadTimes{"item_config_load_times", Store::Scrambled};

// -num would overflow for the smallest number.
int opposite(int num) {
  // The negative of -2147483648 is 2147483648, one more than an int holds; a double holds it
  // exactly, and truncated turns it back into an int.
  return truncated(-double(num));
}

}  // namespace

void ItemManager::onCreated() {
  object().keepAcrossScenes();
  if (instance) return;
  instance = this;
  // parse must be set before loadOnce, as it gives each row its saved count and level. The tag
  // index comes last, because completeUpdate may still change tags.
  m_items.parse = [](Item& item) { item.Init(); };
  m_items.loadOnce();
  if (FileUtil::HasUpdate("items")) completeUpdate();
  for (const auto& item : m_items.known())
    if (!item->tag.empty()) m_byTag[item->tag].push_back(item);
}

// Without his item and its tag, a role has no figure, and no fight begins.
void ItemManager::completeUpdate() {
  m_items.findPackagedRows();
  Items packaged;
  FileUtil::loadConfig("items", packaged, {}, true);
  std::set<std::string> tags;
  for (const auto& item : packaged) tags.insert(item->tag);
  // With "" gone, a known item without a tag also takes the packaged one.
  tags.erase("");
  for (const auto& item : packaged)
    if (auto known = m_items.find(item->itemId); known && !tags.contains(known->tag)) known->tag = item->tag;
}

std::shared_ptr<Item> ItemManager::GetItem(int itemId) const {
  auto item = m_items.find(itemId);
  // The blank item is not added to the table and has no count, so has() refuses it.
  return item ? item : std::make_shared<Item>(itemId);
}

const ItemManager::Items& ItemManager::getItemsByTag(const std::string& tag) const {
  static const Items none;
  auto found = m_byTag.find(tag);
  return found == m_byTag.end() ? none : found->second;
}

std::shared_ptr<Item> ItemManager::find(int itemId) const {
  auto item = m_items.find(itemId);
  if (!item) Log::w("Don't have item with id :" + toText(itemId));
  return item;
}

ItemCountChangeEvent ItemManager::change(Item& item, int num) {
  item.setCount(addSaturated(item.Count(), num));
  item.Save();
  return {item.itemId, num, num < 0};
}

void ItemManager::DealAddItem(int itemId, int num, bool sendLog) {
  auto item = find(itemId);
  if (!item) return;
  ItemCountChangeEvent event = change(*item, num);
  event.needSendLog = sendLog;
  GameEventDispatcher::dispatcherEvent(nullptr, event);
}

bool ItemManager::has(int itemId, int num) const {
  std::shared_ptr<Item> item = GetItem(itemId);
  int count = item->Count();
  // An unknown item has no count and fails even for num 0.
  return item->hasCount() && count >= num;
}

bool ItemManager::use(int itemId, int num, bool sendLog) {
  if (!has(itemId, num)) return false;
  DealAddItem(itemId, opposite(num), sendLog);
  return true;
}

bool ItemManager::UseItems(const Items& items) {
  std::map<int, int> needed;
  // Adds up repeated items: entries of 3 and 4 need 7, so a player with 5 is refused, though each
  // entry alone would pass.
  for (const auto& item : items) needed[item->itemId] = addSaturated(needed[item->itemId], item->Count());
  for (auto [itemId, num] : needed)
    if (!has(itemId, num)) return false;
  // All items are taken before the first event, so that no listener can spend one of them.
  std::vector<ItemCountChangeEvent> changes;
  // find gives an item here, since has() has refused unknown ids above.
  for (const auto& item : items) changes.push_back(change(*find(item->itemId), opposite(item->Count())));
  for (const auto& event : changes) GameEventDispatcher::dispatcherEvent(nullptr, event);
  return true;
}

void ItemManager::UpgradeItem(int itemId, int level) {
  auto item = find(itemId);
  if (!item) return;
  item->setLevel(addSaturated(item->Level(), level));
  item->Save();
  GameEventDispatcher::dispatcherEvent(nullptr, ItemUpgradeEvent(itemId));
}

void ItemManager::UpgradeItemTo(int itemId, int levelTo) {
  // UpgradeItem takes a number of steps, not a target: from level 3 to 5 this passes 2.
  UpgradeItem(itemId, levelTo - GetItem(itemId)->Level());
}

std::shared_ptr<Item> ItemManager::CloneItem(int itemId, int level, int count) const {
  std::shared_ptr<Item> original = GetItem(itemId);
  auto item = std::make_shared<Item>(itemId);
  item->name = original->name;
  item->spriteName = original->spriteName;
  item->descriptionText = original->descriptionText;
  item->price = original->price;
  item->quality = original->quality;
  item->tag = original->tag;
  item->setLevel(level);
  item->setCount(count);
  return item;
}

ItemManager::Items ItemManager::CloneItems(std::string_view list, char separator) const {
  Items items;
  for (const std::string& entry : split(list, separator)) {
    LevelValues<int> numbers(entry, '_', -1);
    // "1_500" is 500 of item 1. A missing count reads as -1 and is logged, a count of 0 is kept,
    // and an empty entry is skipped silently.
    int itemId = numbers.exact(1), count = numbers.exact(2);
    if (itemId > 0 && count >= 0)
      items.push_back(CloneItem(itemId, count));
    else if (!entry.empty())
      Console::warning("\"{}\" in \"{}\" is no item with a count", entry, list);
  }
  return items;
}

// 500 of item 1 at level 2 become "1_500_2,"; items with a count below 1 are left out, and the
// comma also follows the last entry.
std::string ItemManager::GetItemDataString() const {
  std::string owned;
  for (const auto& item : m_items.known())
    if (item->Count() >= 1) owned += fmt::format("{}_{}_{},", item->itemId, item->Count(), item->Level());
  return owned;
}

bool ItemManager::IsFristLoadItemConfig() const {
  // Stays true until AddItemConfigLoadTimes has run once.
  return loadTimes < 1;
}
void ItemManager::AddItemConfigLoadTimes() {
  loadTimes = loadTimes + 1;
}
