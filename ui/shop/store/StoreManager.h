// What the store sells: the table "shopCfg". Its first row is a video that brings diamonds for nothing; while there is none to
// watch, the others move up.
//
//   for (int row = 1; row <= StoreManager::instance->getCount(); ++row)
//     show(*StoreManager::instance->getStoreItemByIndex(row));
#pragma once

#include <memory>

#include "core/tables/FileUtil.h"
#include "engine/base/Lazy.h"
#include "engine/base/Record.h"

struct StoreItemModel {
  static const Record description;
  static constexpr int kVideo = -1;  // in place of an item

  std::string iconName;
  std::string price;  // as it is shown
  int count = 100;    // so many of the item
  int itemId = 1;
  bool discounts = false;  // has a badge
  std::string desc;
  bool fish = false;       // is offered while the player catches fish
  bool isConfirm = false;  // its icon stands for the item where the player is asked

  bool isVideo() const { return itemId == kVideo; }
  std::string iconConfirm() const;  // for its item; empty when there is none
};

class StoreManager {
 public:
  static inline Lazy<StoreManager> instance;
  StoreManager() { load(); }

  using Row = std::shared_ptr<StoreItemModel>;

  int getCount() const { return int(offered().size()); }
  Row getStoreItemByIndex(int index) const;  // from 1 on; like the others, none when there is no such row
  Row getStoreItemByFish() const;
  Row getStoreItemByItemIDCount(int itemID, int count) const;
  std::string getStoreConfirmByItemID(int itemID) const;

  // Without the video: the packs by the order of their charge points.
  Row packAt(int index) const;

 private:
  void load();
  std::vector<Row> offered() const;  // now
  template <class Test>
  Row first(Test test) const;

  std::vector<Row> m_listShoreItem;  // as the table has them
};
