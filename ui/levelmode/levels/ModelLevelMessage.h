// A level: a row of the table "ModelLevelData", together with what the player has reached there.
//
//   auto level = ModelLevelManager::instance->getModelLevelMessage(4);
//   if (stars > level->star()) level->setStar(stars);
#pragma once

#include "core/items/ItemManager.h"
#include "core/tables/LevelValues.h"

enum class LevelType { Enemy = 1, Boss, Time, Defend };
enum class LevelStatue { Close, Open, Lock };
enum class LevelCompleteType { Distance, Time };
const Names& names(LevelCompleteType);

// Something that a run of the level may bring.
struct DropItem {
  std::shared_ptr<Item> item;
  float probality = 0;  // in percent
};

struct ModelLevelMessage {
  using Items = ItemManager::Items;
  static const Record description;

  static constexpr int kFirstEncouragement = 500, kEndless = 501, kAfterEncouragement = 600;

  // Throws for a row whose star conditions and rewards do not fit together.
  void analyzeData();

  LevelType type() const { return LevelType(levelType); }
  bool isNormal() const { return levelID < kFirstEncouragement; }  // it stands on the map
  bool isEncouragement() const { return !isNormal() && levelID < kAfterEncouragement; }
  bool isRunEndless() const { return levelID == kEndless; }

  int star() const;  // the most that the player got here
  void setStar(int stars);
  LevelStatue mStatue() const;
  void setMStatue(LevelStatue status);
  int successTimes() const;
  void setSuccessTimes(int times);
  int failedTimes() const;
  void setFailedTimes(int times);

  const std::vector<int>& getStarCondition() const { return Star_Condition.values(); }
  int getStartCondition(int star) const { return Star_Condition.exact(star); }
  int getLimitTime() const { return limitTime; }
  const std::vector<Items>& getStarReward() const {
    return Star_Reward;
  }  // the first group is that of one star
  const std::vector<Items>& getVIPReward() const { return VIP_Reward; }
  const Items& getGiftPackageReward() const { return Gift_Package_Reward; }
  Items getVIPRewardByVIPLevel(int level) const;
  const std::vector<DropItem>& getDropItemIDs() const { return Drops; }
  const std::vector<int>& getSkillIDs() const { return Companion_IDs; }

  // The pool that a completed level draws from. No table fills it so far.
  const std::vector<DropItem>& getLevelReward() const { return Level_Reward; }
  Items getLevelCompleteReward() const;
  std::vector<std::string> getLevelRewardSpriteNames() const;

  std::string getTargetSimpleMode(int target) const;       // "击败 10 个"
  std::vector<std::string> getTargetsDescription() const;  // of all stars
  std::string getTargetDescription(int starNum) const;     // of the star after those

  int getResultStarNums() const;    // of the run that has just ended, by the hero's health
  int getResultStarNum(int score);  // by a score
  int getFinishGameNumber() const;

  int levelID = 0, levelType = 0;
  std::string levelTargetID;  // "3,5"; 0 stands for every enemy
  std::string iconSpriteName, targetDescription, descriptionText;
  int physicalConsumption = 0, open_need_starNum = 0;
  std::string Unit, finishDescription;
  std::string mapIconSprite, mapIconLock, mapCurIcon;
  LevelValues<int> Star_Condition{'#'};
  std::string Star_Reward_Str, Gift_Package_Reward_Str, level_reward_items_Str, level_reward_probability_Str,
      VIP_Reward_Str;
  LevelCompleteType completeType = LevelCompleteType::Distance;
  int limitTime = 0, minNumber = 0, completeCircle = 0;
  float targetValue = 0;
  std::string gameTweenIconSprite;
  int expSuccess = 100, expFailed = 20, expRepeat = 70;
  LevelValues<int> companionIDs{'_', -1};
  std::string dropItem;
  int cameraID = 0, cameraColorID = 0, number = 0, gameSpeakID = -1;

 private:
  bool isLowerBetter() const;  // the fewer points, the more stars

  std::vector<int> Companion_IDs;
  std::vector<Items> Star_Reward, VIP_Reward;
  Items Gift_Package_Reward;
  std::vector<DropItem> Drops, Level_Reward;
};
