// Finds the opponent of the next duel and what he fights with. The scene of the duel reads that from `DataSaveManger`, the panels
// read it from `ChallengeManager`.
//
//   RandomSelectEnemy::instance->findOpponent();     // somebody near the player's rank
#pragma once

#include "engine/base/Lazy.h"
#include "ui/flow/Loadout.h"

struct RankGroup;
struct RoleAttr;
struct UserInfo;

class RandomSelectEnemy {
 public:
  static inline Lazy<RandomSelectEnemy> instance;

  void findOpponent();
  void RandomSelectEnemyRank();  // only draws anew what he fights with

  std::shared_ptr<RoleAttr> enemyRoleAttr;  // his role
  std::shared_ptr<RoleAttr> enemyStrength;  // the role that he is as strong as, mostly the same

 private:
  static std::shared_ptr<UserInfo> chooseUser();
  static int chooseRole(int needScore);
  static int chooseStrength(int role, int needScore);
  void RandomEnemyLevel(const RankGroup& group);
  void RandomSelectEnemySkin(const RankGroup& group);
  void RandomSelectEnemyWing(const RankGroup& group);
  void RandomSelectEnemyWeapon(const RankGroup& group);
  static void RandomSelectPet(const RankGroup& group);
  void RecordAIBlood() const;

  Loadout m_loadout;
};
