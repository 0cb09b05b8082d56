// Everything that the player owns or has progressed is an item: coins, roles, weapons, even the highest level
// cleared. This is the one place that changes them; each change is saved and announced before the call ends.
//
//   ItemManager::instance->AddItem(ItemID::Coin, 100);
//   if (!ItemManager::instance->UseItem(ItemID::Coin, price)) showShop();
#pragma once

#include <map>
#include <memory>

#include "core/events/ItemEvents.h"
#include "core/items/Item.h"
#include "core/items/ItemID.h"
#include "core/items/TagString.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

struct FixItem {
  int oldId = 0, newId = 0;
};

class ItemManager : public Component {
 public:
  static const Class description;
  static inline Singleton<ItemManager> instance;

  using Items = std::vector<std::shared_ptr<Item>>;

  std::shared_ptr<Item> GetItem(int itemId) const;   // a blank one, without a count, for an unknown id
  const Items& getItems() const { return m_items; }  // all, in the order of the table
  const Items& getItemsByTag(const std::string& tag) const;

  void AddItem(int itemId, int num) { DealAddItem(itemId, num, true); }
  bool UseItem(int itemId, int num) { return use(itemId, num, true); }  // false: there are not as many
  bool UseItemWithoutLog(int itemId, int num) { return use(itemId, num, false); }
  bool UseItems(const Items& items);  // as many as each says; all or none
  void DealAddItem(int itemId, int num, bool sendLog);

  void UpgradeItem(int itemId, int level);  // by so many levels
  void UpgradeItemTo(int itemId, int levelTo);

  // Looks like the item, but belongs to nobody: for showing rewards.
  std::shared_ptr<Item> CloneItem(int itemId, int level, int count) const;
  std::shared_ptr<Item> CloneItem(int itemId, int count) const { return CloneItem(itemId, 0, count); }

  // Those that a cell of a table lists: "2_500,1_20" are 500 coins and 20 diamonds. What is unreadable is left out.
  Items CloneItems(std::string_view list, char separator = ',') const;

  std::string GetItemDataString() const;  // all that is owned, for a log: "2_70_1,"

  bool IsFristLoadItemConfig() const;
  void AddItemConfigLoadTimes();

  void onCreated() override;

  // For items that get another id. None has so far.
  bool fixUserData = true;
  std::map<int, std::shared_ptr<Item>> oldItemDic;
  Items olditems;
  std::map<int, FixItem> fixDic;

 private:
  void add(std::shared_ptr<Item> item);
  Item* find(int itemId) const;  // none, and logged, for an unknown id
  bool has(int itemId, int num) const;
  bool use(int itemId, int num, bool sendLog);
  static ItemCountChangeEvent change(Item& item, int num);  // saved, but still to be announced

  Items m_items;
  std::map<int, std::shared_ptr<Item>> m_byId;
  std::map<std::string, Items, std::less<>> m_byTag;
};
