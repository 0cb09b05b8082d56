// Lets play scripts fight without the menu:
//
//   start level 4             as whoever has won the three before it
//   next level
//   start challenge 501       the arena; 502 is the boss challenge
#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "engine/play/PlayWords.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/levels/LevelStart.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"
#include "ui/levelmode/levels/ModelLevelManager.h"

namespace {

const PlayCommand startLevel("start level", [](PlayLine& line) {
  int level = line.integer();
  int won = ModelLevelCompleteManager::highestLevel();
  if (won < level - 1) ItemManager::instance->AddItem(ItemID::GameLevel, level - 1 - won);
  LevelStart::enter(level);
});
const PlayCommand startNextLevel("next level", [](PlayLine&) { LevelStart::enter(LevelStart::next()); });

const PlayCommand startChallenge("start challenge", [](PlayLine& line) {
  int level = line.integer();
  ModelLevelManager::instance->CurLevelID = level;
  GameDataManager::setVal(G_DataType::Game_Level, -1);
  GameDataManager::SetGameMode(
      level == ModelLevelMessage::kEndless ? GameModel::竞技场模式 : GameModel::射击模式);
  (*ModelLevelUIController::ModelLevelImpl)->EnterModelLevel();
});

}  // namespace
