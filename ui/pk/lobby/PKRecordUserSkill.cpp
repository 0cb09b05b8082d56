/*
 * Keeps the choice of each role under the name of the role's item, and checks it against the skill
 * list when it is read, not when it is stored.
 */
#include "ui/pk/lobby/PKRecordUserSkill.h"

#include "core/items/Item.h"
#include "core/saved/Saved.h"
#include "ui/gear/roles/RoleManager.h"

static Saved<int> chosenSkill(const RoleAttr& role) {
  return {role.Iitem()->name, Store::Plain};
}

// An update can have taken the chosen one away.
int PKRecordUserSkill::GetRoleSkillID(int roleID) {
  auto role = RoleManager::instance->getRolesbyShowIndex(roleID);
  int chosen = role ? chosenSkill(*role).get() : 0;
  // A stored 3 reads as 0 when the role has three skills.
  return role && chosen < int(role->skillInfoIds.size()) ? chosen : 0;
}

void PKRecordUserSkill::SetRoleSkillID(int roleID, int skillID) {
  if (auto role = RoleManager::instance->getRolesbyShowIndex(roleID)) chosenSkill(*role) = skillID;
}
