/*
 * Reads the gift table into a map from level to rows and looks gifts up there. Rows of one level
 * keep the table's order, and getRewardItem() counts by it. Loading again clears the map, so
 * pointers from the getters must not be kept across a reload.
 */
#include "ui/levelmode/rewards/LevelGiftManager.h"

#include "core/tables/FileUtil.h"

const Record LevelGiftItem::description =
    Record::of<LevelGiftItem>("LevelGiftItem")
        .FIELDS(LevelGiftItem, level, spriteName, count, rewardItemId, rewardCount, size, showName);

void LevelGiftManager::LoadCfg() {
  static constexpr auto reload = [](const std::string& name) {
    if (name == CfgName) LoadCfg();
  };
  std::vector<LevelGiftItem> rows;
  FileUtil::loadConfig(CfgName, rows, FileUtil::CallBack_Void_S(reload));
  // An empty result leaves the gifts of the last load in place.
  if (rows.empty()) return;
  rewardItems->clear();
  for (const LevelGiftItem& row : rows) (*rewardItems)[row.level].push_back(row);
}

const std::vector<LevelGiftItem>* LevelGiftManager::getRewardItems(int level) {
  auto found = rewardItems->find(level);
  return found == rewardItems->end() ? nullptr : &found->second;
}

const LevelGiftItem* LevelGiftManager::getRewardItem(int level, int progressLevel) {
  auto rows = getRewardItems(level);
  return rows && progressLevel >= 1 && progressLevel <= int(rows->size())
             ? &(*rows)[progressLevel - 1]
             : nullptr;
}
