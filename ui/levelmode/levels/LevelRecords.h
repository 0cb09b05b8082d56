// What panels are told of a level: when it is chosen, while it is played, and when it has ended.
#pragma once

#include "ui/levelmode/levels/ModelLevelMessage.h"

// The result of a run.
struct GameOverMessage {
  int starNumber = 0;   // of this run
  int bestStarNum = 0;  // of all runs before it
  int vipLevel = 1;     // 1 also for a player without VIP
  std::vector<std::string> starTarget;
  ItemManager::Items rewardItems;
  std::vector<ItemManager::Items> Star_Reward;  // the first group is that of one star
  ItemManager::Items VIP_Reward;
  std::string showLevelName;  // the name of that VIP level
  std::shared_ptr<ModelLevelMessage> Full_Message;
};

// What a player who gives up has reached.
struct ChallengeFailedResultMessage {
  int targetPoint = 0;
  std::string spriteName, Unit;
  int gameType = 0;
  int time = 0;
};

// A level that can be started.
struct ModelLevelShowMessage {
  int id = 0;
  std::vector<std::string> starTargets;
  int starNumber = 0;
  std::string target;
  std::vector<std::string> probablyRewardSpriteName;
  std::vector<ItemManager::Items> Star_Reward;
  std::string levelTargetId;
  ItemManager::Items vipReward;  // of the next VIP level
  int physicalPoint = 0;
  std::shared_ptr<ModelLevelMessage> Full_Message;
};

struct ModelLevelGameMessage {
  std::string iconSpriteName;
  std::vector<int> starConditions;
  std::string targetID, unit, gameRewardTweenIconSpriteName;
  float minNumber = 0;
  int levelType = 0;
};
