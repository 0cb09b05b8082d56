/*
 * Lets the player try a role and gives him his own back afterwards. The state of a trial lives in
 * ChallengeManager, while the table only says which ids may be tried.
 */
#include "ui/gear/roles/OnTrialManager.h"

#include "core/tables/FileUtil.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/pk/ranks/ChallengeManager.h"

const Record OnTrialData::description =
    Record::of<OnTrialData>("OnTrialData").FIELDS(OnTrialData, onTrialType, onTrialIds);

void OnTrialManager::Initialize() {
  load();
  // A trial that is still on at this point ends here, so the player begins with his own role.
  OnTrialEnd(kRole);
}

// The last row of a type counts.
void OnTrialManager::load() {
  std::vector<OnTrialData> rows;
  FileUtil::loadConfig(
      ONTRIALCONFIGNAME, rows, FileUtil::CallBack_Void_S([](const std::string&) { instance->load(); }));
  // The map is not emptied first, so a type that a later table leaves out keeps its ids.
  for (const OnTrialData& row : rows) m_trials[row.onTrialType] = row.onTrialIds;
}

bool OnTrialManager::CheckIsOnTrial(int type, int id) const {
  auto trial = m_trials.find(type);
  return trial != m_trials.end() && std::ranges::count(trial->second, id);
}

void OnTrialManager::SetOnTrial(int type, int id) {
  RoleManager& roles = *RoleManager::instance;
  auto role = roles.getRoleAttrsByItemIDByIndex(id);
  if (type != kRole || !role) return;
  // The own role is saved only when no trial is on; otherwise a second trial would overwrite it
  // with the first one's role.
  if (!ChallengeManager::Is_OnTrial()) ChallengeManager::RoleIndexBackup = roles.curRoleID();
  ChallengeManager::SelectRoleIndex = id;
  roles.setCurRoleItemID(role->itemID);
}

void OnTrialManager::OnTrialEnd(int type) {
  if (type != kRole || !ChallengeManager::Is_OnTrial()) return;
  // Read before it is cleared below. It holds an item id, while SelectRoleIndex takes the place of
  // the role.
  int own = ChallengeManager::RoleIndexBackup;
  ChallengeManager::RoleIndexBackup = 0;
  RoleManager::instance->setCurRoleItemID(own);
  if (auto role = RoleManager::instance->getRoleAttrsByItemID(own))
    ChallengeManager::SelectRoleIndex = role->showIndex;
}

void OnTrialManager::CreateXml() {
  OnTrialData all;
  // Writes a single row with twelve ids, and its type stays at the default.
  all.onTrialIds.setText("100,101,102,103,104,105,106,107,108,109,110,111");
  FileUtil::writeConfigToFile(ONTRIALCONFIGNAME, std::vector<OnTrialData>{all}, false);
}
