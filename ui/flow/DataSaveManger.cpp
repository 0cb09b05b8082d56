/*
 * Stores each number under a key built from a fixed prefix and the name of its type. Whoever
 * writes and whoever reads meet only through the same `GameData_Type`.
 */
#include "ui/flow/DataSaveManger.h"

#include "core/saved/PlayerUtils.h"

const Names& names(GameData_Type) {
  using Type = GameData_Type;
  // These texts are part of the saved keys: `pet_Skin` is kept under "DataSaveMangerpet_Skin".
  // Changing one loses the values already stored under it. Every type needs its entry, because
  // `keyOf` uses the name it finds without a check.
  static const Names table{
      {"pet_Attack", Type::pet_Attack},
      {"pet_AttackSPeed", Type::pet_AttackSPeed},
      {"pet_SkillPower", Type::pet_SkillPower},
      {"pet_Skin", Type::pet_Skin},
      {"PK_AIID", Type::PK_AIID},
      {"PK_Wing", Type::PK_Wing},
      {"PK_Skin", Type::PK_Skin},
      {"PK_AIBlood", Type::PK_AIBlood},
      {"PK_AIMaxBlood", Type::PK_AIMaxBlood},
      {"PK_PetID", Type::PK_PetID},
      {"PK_AIAttack", Type::PK_AIAttack},
      {"PK_AIDefend", Type::PK_AIDefend},
      {"PK_AICritRate", Type::PK_AICritRate},
      {"PK_AICritMultiple", Type::PK_AICritMultiple},
      {"PK_WeaponID", Type::PK_WeaponID},
      {"PK_Pet_Attack", Type::PK_Pet_Attack},
      {"PK_Pet_Skin", Type::PK_Pet_Skin},
  };
  return table;
}

namespace {

std::string keyOf(GameData_Type type) {
  return "DataSaveManger" + *names(type).nameOf(static_cast<int>(type));
}

}  // namespace

void DataSaveManger::SetVal(GameData_Type type, int val) {
  PlayerUtils::Save(keyOf(type), val);
}
void DataSaveManger::SetValf(GameData_Type type, float val) {
  PlayerUtils::Save(keyOf(type), val);
}
// A number that was never saved reads as 0, just like a saved 0.
int DataSaveManger::GetVal(GameData_Type type) const {
  return PlayerUtils::GetInt(keyOf(type), 0);
}
float DataSaveManger::GetValf(GameData_Type type) const {
  return PlayerUtils::GetFloat(keyOf(type), 0);
}
