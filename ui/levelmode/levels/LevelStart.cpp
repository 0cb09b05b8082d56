#include "ui/levelmode/levels/LevelStart.h"

#include "core/data/GameDataManager.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"
#include "ui/levelmode/levels/ModelLevelManager.h"

namespace {

constexpr int kLastLevel = 12;  // the last one that has roads so far

}  // namespace

int LevelStart::next() {
  int level = std::min(ModelLevelCompleteManager::highestLevel() + 1, kLastLevel);
  // An update can have taken it away.
  while (level > 1 && !ModelLevelManager::instance->getModelLevelMessage(level)) --level;
  return level;
}

void LevelStart::enter(int level) {
  ModelLevelManager::instance->CurLevelID = level;
  GameDataManager::SetGameMode(GameModel::冒险模式);
  (*ModelLevelUIController::ModelLevelImpl)->EnterModelLevel();
  GameDataManager::setVal(G_DataType::Game_Level, level);
}
