/*
 * Sets up the contest's ship, empties the catch and enters the fishing mode through the level
 * game. start charges nothing, so whoever calls it takes the coins first, as the play command
 * does.
 */
#include "ui/events/fish/FishingRun.h"

#include "core/data/GameDataManager.h"
#include "engine/play/PlayWords.h"
#include "ui/flow/DataController.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/levels/ModelLevelManager.h"

namespace {

constexpr int kFishing = -1;

const PlayCommand startContest("start contest", [](PlayLine&) {
  ShipManager::instance->initFishCoin(PayPosCustom::活动界面);
  FishingRun::start(ShipConfig::kFree);
});

}  // namespace

void FishingRun::start(int shipItemID) {
  ModelLevelInterface& game = **ModelLevelUIController::ModelLevelImpl;
  ShipManager::instance->setCurrentShipByItemID(shipItemID);
  game.clearFishData();
  GameDataManager::SetGameMode(GameModel::捕鱼模式);
  GameDataManager::setVal(G_DataType::Game_Level, kFishing);
  ModelLevelManager::instance->CurLevelID = kFishing;
  // Saved after mode and level are set, and before the game moves on.
  DataController::SaveGameData(false);
  game.EndEndless();
}
