// The sets of clothes.
#pragma once

#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"
#include "ui/gear/outfits/CollocationConfig.h"

class CollocationManager {
 public:
  static inline Lazy<CollocationManager> instance;
  CollocationManager() { m_sets.load(); }

  std::shared_ptr<CollocationConfig> getCollocationByItemID(int itemID) const { return m_sets.find(itemID); }
  // The first set with that thing; none for what belongs to no set.
  std::shared_ptr<CollocationConfig> getCollocationByBuyItemID(int buyItemID) const {
    for (const auto& set : m_sets.rows())
      if (std::ranges::count(set->items(), buyItemID) > 0) return set;
    return nullptr;
  }
  const ConfigTable<CollocationConfig>::Rows& all() const { return m_sets.rows(); }

 private:
  ConfigTable<CollocationConfig> m_sets{"CollocationAttrs", &CollocationConfig::itemID};
};
