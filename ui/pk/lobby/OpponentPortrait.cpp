/*
 * Gives the opponent's portrait a blue variant when both fighters have the same role, comparing
 * the player's ID after getOldRoleID with PK_AIID.
 */
#include "ui/pk/lobby/OpponentPortrait.h"

#include "core/data/GameDataManager.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/shell/sprites/ImageUtil.h"

std::string OpponentPortrait::like(const std::string& portraitOfRole) {
  int own = RoleManager::getOldRoleID(GameDataManager::getVali(G_DataType::Role_Id));
  if (own != DataSaveManger::instance->GetVal(GameData_Type::PK_AIID)) return portraitOfRole;
  // For UI_PK_juese3 it looks for UI_PK_juese3Blue and keeps the former if there is none.
  std::string inBlue = portraitOfRole + "Blue";
  return ImageUtil::HasImage(inBlue) ? inBlue : portraitOfRole;
}
