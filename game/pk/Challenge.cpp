#include "game/pk/Challenge.h"

#include "core/data/GameDataManager.h"
#include "game/pk/Duel.h"
#include "ui/flow/DataController.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/flow/WQUIInterface.h"

void Challenge::begin() const {
  GameDataManager::setVal(G_DataType::Game_Mode, int(GameModel::PK赛模式));
  DataController::SaveGameData(false);
  *Duel::enemyGroup = rank;
  DataSaveManger& saved = *DataSaveManger::instance;
  auto own = [](G_DataType type) { return GameDataManager::getVali(type); };
  saved.SetVal(GameData_Type::PK_AIID, role);
  saved.SetVal(GameData_Type::PK_WeaponID, weapon - 1);
  saved.SetVal(GameData_Type::PK_PetID, pet);
  saved.SetVal(GameData_Type::PK_Pet_Attack, saved.GetVal(GameData_Type::pet_Attack));
  saved.SetVal(GameData_Type::PK_Wing, rank > 4);
  saved.SetVal(GameData_Type::PK_Skin, rank > 8);
  saved.SetVal(GameData_Type::PK_AIMaxBlood, own(G_DataType::Health_Max));
  saved.SetVal(GameData_Type::PK_AIBlood, own(G_DataType::Health_Max));
  saved.SetVal(GameData_Type::PK_AIAttack, own(G_DataType::Role_Attack));
  saved.SetVal(GameData_Type::PK_AIDefend, own(G_DataType::Role_Defense));
  saved.SetValf(GameData_Type::PK_AICritRate, 0.1f);
  saved.SetValf(GameData_Type::PK_AICritMultiple, 1.5f);
  WQUIInterface::instance->GoToPKGame();
}
