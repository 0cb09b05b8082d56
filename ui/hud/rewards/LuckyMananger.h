// Gifts that the player gets one after the other: victories bring luck, and whoever has enough of it gets the next one.
#pragma once

#include "core/items/ItemManager.h"
#include "engine/base/Lazy.h"

// A row of the table "LuckyAtts".
struct LuckyReward {
  static const Record description;

  int ID = 10;
  std::string reward = "1,100#200,300";  // items with their counts
  ItemManager::Items listItem;           // the same

  void init();
};

class LuckyMananger {
 public:
  static inline Lazy<LuckyMananger> instance;

  LuckyMananger();

  int getCount() const { return int(m_dictLucky.rows().size()); }
  std::shared_ptr<LuckyReward> getLuckyRewardByID(int ID) const { return m_dictLucky.find(ID); }
  std::shared_ptr<LuckyReward> getCurLuckyReward() const;  // by its `ID`; none after the last one
  void setNextLuckReward();

  static constexpr int kFull = 10;  // so much luck is worth a gift
  struct Way {
    int from = 0, to = 0;  // counted from the last gift on
    ItemManager::Items gifts;
  };
  Way addLuck(int luck);  // gives what it is worth

 private:
  ConfigTable<LuckyReward> m_dictLucky{"LuckyAtts", &LuckyReward::ID};
};
