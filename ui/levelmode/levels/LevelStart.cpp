/*
 * Finds the next level that has both a table row and a template, and enters a level by setting the
 * shared game data around EnterModelLevel.
 */
#include "ui/levelmode/levels/LevelStart.h"

#include "core/data/GameDataManager.h"
#include "core/log/OstrunLog.h"
#include "engine/scene/Template.h"
#include "engine/storage/Resources.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"
#include "ui/levelmode/levels/ModelLevelManager.h"

namespace {

// An update can take levels away, and bring some whose roads this game does not have.
bool isThere(int level) {
  return ModelLevelManager::instance->getModelLevelMessage(level) &&
         Resources::find<Template>(fmt::format("Levels/Level{}", level));
}

}  // namespace

int LevelStart::next() {
  // With 7 as the highest level won, the search starts at 8 and goes down; level 1 is returned
  // even when it fails the check.
  int level = ModelLevelCompleteManager::highestLevel() + 1;
  while (level > 1 && !isThere(level)) --level;
  return level;
}

void LevelStart::enter(int level) {
  OstrunLog::Log("setGameDataToGame0");
  // CurLevelID and the game mode are set before EnterModelLevel is called; Game_Level follows
  // after it.
  ModelLevelManager::instance->CurLevelID = level;
  OstrunLog::Log("setGameDataToGame1");
  GameDataManager::SetGameMode(GameModel::冒险模式);
  OstrunLog::Log("setGameDataToGame2");
  (*ModelLevelUIController::ModelLevelImpl)->EnterModelLevel();
  OstrunLog::Log("setGameDataToGame3");
  GameDataManager::setVal(G_DataType::Game_Level, level);
  OstrunLog::Log("setGameDataToGame4");
}
