#include "game/pk/Challenge.h"

#include "core/data/GameDataManager.h"
#include "game/pk/PKTutorial.h"
#include "ui/flow/DataController.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/flow/WQUIInterface.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/pk/ChallengeManager.h"
#include "ui/pk/RandomSelectEnemy.h"
#include "ui/pk/RankLevelManager.h"

void Challenge::begin() const {
  if (hero >= 0) RoleManager::instance->setCurRoleItemID(ItemID::Role1 + hero);
  GameDataManager::setVal(G_DataType::Game_Mode, int(GameModel::PK赛模式));
  DataController::SaveGameData(false);
  if (ownWeapon > 0) GameDataManager::setVal(G_DataType::Weapon_Index, ownWeapon);
  DataSaveManger& saved = *DataSaveManger::instance;

  // The player gets what another opponent would have.
  constexpr int kNoBeginner = 10;  // duels
  ChallengeManager::PKGameTimes = kNoBeginner;
  PKTutorial::IsPKTutorial = 0;
  *ChallengeManager::EnemyRank = RankLevelManager::instance->GetRankLevelByID(rank);
  RandomSelectEnemy::instance->RandomSelectEnemyRank();
  auto give = [&](G_DataType cell, GameData_Type value) {
    GameDataManager::setVal(cell, saved.GetVal(value));
  };
  give(G_DataType::Health_Max, GameData_Type::PK_AIMaxBlood);
  give(G_DataType::Health, GameData_Type::PK_AIMaxBlood);
  give(G_DataType::Role_Attack, GameData_Type::PK_AIAttack);
  give(G_DataType::Role_Defense, GameData_Type::PK_AIDefend);

  RandomSelectEnemy::instance->RandomSelectEnemyRank();
  if (isHarmless) {
    constexpr int kAll = 1'000'000;
    GameDataManager::setVal(G_DataType::Role_Defense, kAll);
    saved.SetVal(GameData_Type::PK_AIDefend, kAll);
  }
  if (role >= 0) saved.SetVal(GameData_Type::PK_AIID, role);
  if (weapon > 0) saved.SetVal(GameData_Type::PK_WeaponID, weapon - 1);
  if (pet >= -1) saved.SetVal(GameData_Type::PK_PetID, pet);
  WQUIInterface::instance->GoToPKGame();
}
