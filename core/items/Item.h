// One thing that the player can own: a row of the table "items", together with its count and level.
#pragma once

#include <optional>

#include "engine/base/Record.h"

struct Item {
  static constexpr const char* KEY_COUNT = "itemNum";
  static constexpr const char* KEY_LEVEL = "itemLevel";
  static const Record description;

  Item() = default;
  explicit Item(int itemId) : itemId(itemId) {}
  virtual ~Item() = default;

  int itemId = 0;
  std::string name = "物品名称";
  std::string spriteName = "xr_zuanshi";
  int price = 0;
  std::string descriptionText = "描述信息";
  std::string commond = "custom function";
  std::string tag;  // see TagString
  int quality = 0;

  // These only change the item in memory. `ItemManager` changes what the player owns: it saves and announces it.
  int Count() const;  // logs an item without a count, and answers 0
  int Level() const { return m_level; }
  void setCount(int count) { m_count = count; }
  void setLevel(int level) { m_level = level; }
  bool hasCount() const { return m_count.has_value(); }

  virtual void Init();     // reads the saved count and level: at first 0 and 1
  virtual void InitOld();  // reads what was saved before keys belonged to a device
  void Save() const;

 private:
  std::optional<int> m_count;
  int m_level = 0;
};
