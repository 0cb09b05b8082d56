// The levels of the level mode, and the one that is shown or played.
//
//   ModelLevelManager::instance->CurLevelID = 4;
//   GameOverMessage result = ModelLevelManager::instance->gameOverAndGetReward(0, hasWon, true);
#pragma once

#include "core/tables/ConfigTable.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"
#include "ui/levelmode/levels/LevelRecords.h"

enum class EnterGameResult { Success, Last_Level_Not_Complete, Lock_Physical, Lock_Star };

class ModelLevelManager : public Component {
 public:
  static const Class description;
  static inline Singleton<ModelLevelManager> instance;

  void Initialize();  // reads the table

  int CurLevelID = 0;
  // None when there is no such level.
  std::shared_ptr<ModelLevelMessage> getModelLevelMessage(int level) const;
  std::shared_ptr<ModelLevelMessage> getModelLevelMessage() const { return getModelLevelMessage(CurLevelID); }
  const ConfigTable<ModelLevelMessage>::Rows& getModelLevelMessageDic() const { return m_levels.rows(); }
  int getLevelNumber() const { return int(m_levels.rows().size()); }
  int getLevelCount() const;  // of those on the map
  int getLevelStarNumer(int level) const;
  int getAllStarNumbers() const;
  int getNextChanllegeLevel() const;
  int getPlayerVipLevel() const;

  ModelLevelShowMessage getLevelShowMessage() const;
  ModelLevelGameMessage getModelLevelGameMessage() const;
  ChallengeFailedResultMessage challengeFailed(int resultNum) const;
  // Ends the level that is played. A victory on the map is kept, with its rewards.
  GameOverMessage gameOverAndGetReward(int resultNum, bool isSuccess, bool isGetReward);
  bool isChallegeFail(int resultNum) const;

  void getVIPModelLevelReward() const;                           // of the level that is chosen, for a VIP
  void getRewardByItems(const ItemManager::Items& items) const;  // with the player's bonus on rewards

  EnterGameResult CheckCanGame(bool usePhysic);  // takes the stamina if asked to

  int getPhysicalNumber() const;
  int getMaxPhysicalNumber() const;
  int getRemainTimeForRecoverPhysicalInt() const;  // seconds
  std::string getRemainTimeForRecoverPhysicalString() const;
  bool buyPhysical(int point);
  bool buyPermanent();
  bool isPermanent() const;

  void onCreated() override;

  int costPhyForLevel = 8;
  bool isDebug = false;  // every level can be entered
  void Test() { isDebug = true; }

  int OPEN_MORE_LEVEL = 3;  // nothing asks how many
  void ShowAllLevel() { OPEN_MORE_LEVEL = getLevelNumber(); }

 private:
  std::shared_ptr<ModelLevelMessage> current() const;  // throws when no level is chosen

  ConfigTable<ModelLevelMessage> m_levels{"ModelLevelData", &ModelLevelMessage::levelID};
};
