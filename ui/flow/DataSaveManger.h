// Numbers that one screen prepares and a later scene reads: the pet of the next run, the opponent of the next PK fight. They
// outlive the game's end.
#pragma once

#include "engine/base/Lazy.h"
#include "engine/base/Names.h"

enum class GameData_Type {
  pet_Attack,
  pet_AttackSPeed,
  pet_SkillPower,
  pet_Skin,
  PK_AIID,
  PK_Wing,
  PK_Skin,
  PK_AIBlood,
  PK_AIMaxBlood,
  PK_PetID,
  PK_AIAttack,
  PK_AIDefend,
  PK_AICritRate,
  PK_AICritMultiple,
  PK_WeaponID,
  PK_Pet_Attack,
  PK_Pet_Skin,
};
const Names& names(GameData_Type);

class DataSaveManger {
 public:
  static inline Lazy<DataSaveManger> instance;

  void SetVal(GameData_Type type, int val);
  void SetValf(GameData_Type type, float val);
  int GetVal(GameData_Type type) const;
  float GetValf(GameData_Type type) const;
};
