// What each boss of the boss challenge leaves. Beyond the last one they begin again.
#pragma once

#include "core/items/ItemManager.h"
#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"

// A row of the table "BossAttr".
struct BossConfig {
  static const Record description;

  int index = 0;                    // from 0, without gaps
  std::string rewards = "2_2#3_3";  // items and how many of each
};

class BossSystem {
 public:
  static inline Lazy<BossSystem> instance;
  BossSystem() { m_bosses.load(); }

  void initLog() const;
  ItemManager::Items getRewardItem(int index) const;  // nothing for a boss whom the table lacks
  int getRewardCount() const { return int(m_bosses.rows().size()); }

 private:
  ConfigTable<BossConfig> m_bosses{"BossAttr", &BossConfig::index};
};
