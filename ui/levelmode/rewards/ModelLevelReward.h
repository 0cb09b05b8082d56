// A gift for a level, which the player claims once. The table "ModelLevelRewardAttrs" has them.
//
//   auto reward = ModelLevelRewardManage::instance->getRewardByLevel(6);     // of that level, or of the next one that has one
#pragma once

#include "core/items/ItemManager.h"
#include "core/saved/Saved.h"
#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"

struct ModelLevelReward {
  static const Record description;

  int LevelID = 0;
  std::string RewardItem = "2_500#1_20";  // items with their counts
  ItemManager::Items listItem;            // the same

  void init();
  Saved<int> isGet() const;  // 1 once it was claimed
  void getReward();          // gives it to the player, and tells him
};

class ModelLevelRewardManage {
 public:
  static inline Lazy<ModelLevelRewardManage> instance;

  ModelLevelRewardManage();

  std::shared_ptr<ModelLevelReward> getRewardByLevel(int level) const;  // none after the last one

 private:
  ConfigTable<ModelLevelReward> m_dictRewards{"ModelLevelRewardAttrs", &ModelLevelReward::LevelID};
};
