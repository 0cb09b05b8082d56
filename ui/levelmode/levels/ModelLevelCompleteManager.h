// What the player has reached on the map. The count of the item `GameLevel` is the highest level that was won, and all up to
// it are open.
#pragma once

#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"
#include "ui/levelmode/levels/LevelRecords.h"
#include "ui/levelmode/levels/ModelLevelCompleteMessage.h"

class ModelLevelCompleteManager {
 public:
  static inline Lazy<ModelLevelCompleteManager> instance;

  void Init();  // whenever the levels have been read

  // Keeps the stars of a victory, opens the next level and grants the rewards of stars that the player did not have yet.
  void UpdateMessage(ModelLevelMessage& level, const GameOverMessage& result);
  // Those rewards alone: special levels bring them each time.
  static void grantStars(const GameOverMessage& result);

  static int highestLevel();  // that was won
  int GetStarNum(int level) const;
  int GetAllStarNumber() const;
  int getLevelCount() const;
  const ConfigTable<ModelLevelMessage>::Rows& getLevelMessageDic() const;

  std::vector<ModelLevelCompleteMessage> completeMessages;  // of challenges; nobody writes them so far
  int NextChallengeLevel() const;  // the place of the first that is closed, or of the end
  std::string getMapIcon(int level) const;
  std::string getMapIconLock(int level) const;
  std::string getMapCurIcon(int level) const;

 private:
  static int clearedLevels();
  static void openLevel();
};
