/*
 * Starts a duel straight from a few numbers: writes the mode, the rank and both sides' gear into
 * the global managers and then opens the duel. An opponent is drawn into the PK_ values of
 * DataSaveManger. Except in the first duel this happens twice, once to be copied into the player's
 * own gear and once for the opponent himself. Wishes for the opponent are written after the last
 * draw, which would otherwise replace them.
 */
#include "game/pk/Challenge.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "game/pk/PKTutorial.h"
#include "ui/flow/DataController.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/flow/Loadout.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/pets/PetAnimalConfigs.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/pk/lobby/RandomSelectEnemy.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/pk/ranks/RankLevelManager.h"

namespace {

int drawn(GameData_Type value) {
  return DataSaveManger::instance->GetVal(value);
}

// Skills are about a level behind their role.
void teach(int level) {
  // Works on the current role, so the hero must be chosen before. Level 5 gives skills of level 4,
  // and level 1 leaves them at 1.
  auto role = RoleManager::instance->getRoleAttrsByItemID(RoleManager::instance->curRoleID());
  if (!role) return;
  ItemManager::instance->UpgradeItemTo(role->itemID, level);
  for (int id : role->skillInfoIds)
    if (auto skill = SkillManager::instance->getSkillAttrsBySkillID(id))
      ItemManager::instance->UpgradeItemTo(skill->itemID, std::max(1, level - 1));
}

Loadout::Pet drawnPet() {
  int number = drawn(GameData_Type::PK_PetID);
  // Saved numbers count from 0, this lookup from 1: a saved 2 asks for 3, and -1, no pet, asks for
  // 0. Whatever is not found becomes an empty pet.
  auto pet = PetManger::instance->getPetAttrsByItemIDByIndex(number + 1);
  if (!pet) return {};
  return {.number = number,
          .attack = drawn(GameData_Type::PK_Pet_Attack),
          .skin = drawn(GameData_Type::PK_Pet_Skin),
          .attackSpeed = pet->getAttackSpeedDataByLevel(ChallengeManager::AIPetLevel)};
}

}  // namespace

void Challenge::begin() const {
  constexpr int kNoBeginner = 10;  // duels
  GameDataManager::setVal(G_DataType::Game_Mode, int(GameModel::PK赛模式));
  PKTutorial::IsPKTutorial = 0;
  ChallengeManager::PKGameTimes = rank == kFirstDuel ? 0 : kNoBeginner;
  *ChallengeManager::EnemyRank = RankLevelManager::instance->GetRankLevelByID(std::max(1, rank));
  if (hero >= 0) RoleManager::instance->setCurRoleItemID(ItemID::Role1 + hero);
  rank == kFirstDuel ? equipBeginner() : equipPlayer();

  RandomSelectEnemy::instance->RandomSelectEnemyRank();
  DataSaveManger& saved = *DataSaveManger::instance;
  if (isHarmless) {
    constexpr int kAll = 1'000'000;
    // Both defences come after the player's gear is saved and the opponent is drawn, since either
    // step could replace them.
    GameDataManager::setVal(G_DataType::Role_Defense, kAll);
    saved.SetVal(GameData_Type::PK_AIDefend, kAll);
  }
  if (role >= 0) saved.SetVal(GameData_Type::PK_AIID, role);
  // Counted from 1 here but from 0 in the saved values: 3 is stored as 2, and 0 leaves the drawn
  // weapon.
  if (weapon > 0) saved.SetVal(GameData_Type::PK_WeaponID, weapon - 1);
  if (pet >= -1) saved.SetVal(GameData_Type::PK_PetID, pet);
  WQUIInterface::instance->GoToPKGame();
}

void Challenge::equipBeginner() {
  teach(1);
  DataController::SaveGameData(false);
}

// The player gets what another opponent would have.
void Challenge::equipPlayer() const {
  RandomSelectEnemy::instance->RandomSelectEnemyRank();
  if (hero == kAnybody)
    RoleManager::instance->setCurRoleItemID(ItemID::Role1 + drawn(GameData_Type::PK_AIID));
  teach(ChallengeManager::AILevel);
  Loadout gear = Loadout::ofPlayer();
  gear.attack = drawn(GameData_Type::PK_AIAttack);
  gear.defence = drawn(GameData_Type::PK_AIDefend);
  gear.health = drawn(GameData_Type::PK_AIMaxBlood);
  gear.weaponStep = ownWeapon > 0 ? ownWeapon : drawn(GameData_Type::PK_WeaponID) + 1;
  gear.hasWing = drawn(GameData_Type::PK_Wing) == 1;
  gear.showsGoldenArmour = drawn(GameData_Type::PK_Skin) == 1;
  gear.pet = drawnPet();
  gear.save();
}
