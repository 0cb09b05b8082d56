// Gifts within the levels, from the table "levelGiftCfg". No level gives any so far.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/base/Global.h"
#include "engine/base/Record.h"

struct LevelGiftItem {
  static const Record description;

  int level = 1;
  std::string spriteName;
  int count = 10;  // what the player has to reach
  int rewardItemId = 1, rewardCount = 1;
  int size = 0;
  std::string showName;
};

struct LevelGiftManager {
  static constexpr const char* CfgName = "levelGiftCfg";
  static inline Global<std::map<int, std::vector<LevelGiftItem>>> rewardItems;  // by their level

  static void Initialize() { LoadCfg(); }
  static void LoadCfg();

  static const std::vector<LevelGiftItem>* getRewardItems(int level);       // none for a level without gifts
  static const LevelGiftItem* getRewardItem(int level, int progressLevel);  // from 1 on
};
