// Everything that the player owns or has reached is an item: coins, roles, weapons, even the highest cleared level.
// Only this class changes how many there are. It saves and announces each change before the call returns.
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
#include "core/tables/ConfigTable.h"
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

  std::shared_ptr<Item> GetItem(int itemId) const;  // a blank item without a count for an unknown id
  const Items& getItems() const { return m_items.rows(); }
  const Items& getItemsByTag(const std::string& tag) const;

  void AddItem(int itemId, int num) { DealAddItem(itemId, num, true); }
  bool UseItem(int itemId, int num) { return use(itemId, num, true); }  // false when there are not enough
  bool UseItemWithoutLog(int itemId, int num) { return use(itemId, num, false); }
  bool UseItems(const Items& items);  // uses the count of each, or nothing at all
  void DealAddItem(int itemId, int num, bool sendLog);

  void UpgradeItem(int itemId, int level);  // adds to the level
  void UpgradeItemTo(int itemId, int levelTo);

  // Copies an item for panels that show rewards. Nobody owns the copy.
  std::shared_ptr<Item> CloneItem(int itemId, int level, int count) const;
  std::shared_ptr<Item> CloneItem(int itemId, int count) const { return CloneItem(itemId, 0, count); }

  // Reads a cell of a table: "2_500,1_20" are 500 coins and 20 diamonds. What cannot be read is logged and left out.
  Items CloneItems(std::string_view list, char separator = ',') const;

  std::string GetItemDataString() const;  // id, count and level of all that is owned, for logs: "2_70_1,"

  bool IsFristLoadItemConfig() const;
  void AddItemConfigLoadTimes();

  void onCreated() override;

  // For items that get another id. So far no item has.
  bool fixUserData = true;
  std::map<int, std::shared_ptr<Item>> oldItemDic;
  Items olditems;
  std::map<int, FixItem> fixDic;

 private:
  void completeUpdate();                         // with the packaged rows and tags that it lacks
  std::shared_ptr<Item> find(int itemId) const;  // logs an unknown id
  bool has(int itemId, int num) const;
  bool use(int itemId, int num, bool sendLog);
  static ItemCountChangeEvent change(Item& item, int num);  // saves the change; the caller announces it

  ConfigTable<Item> m_items{"items", &Item::itemId};
  std::map<std::string, Items, std::less<>> m_byTag;
};
