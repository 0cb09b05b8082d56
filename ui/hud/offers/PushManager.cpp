/*
 * Reads two tables into maps, items grouped by level and notices by type, and draws notices from
 * the second. Both go through load, which also hands over OnCfgUpdateResult; when that is called
 * with a table's name, the table is read again.
 */
#include "ui/hud/offers/PushManager.h"

#include "core/tables/FileUtil.h"
#include "core/toolkit/Lots.h"
#include "engine/base/EnumNames.h"

const Names& names(PushManager::PushType) {
  using enum PushManager::PushType;
  static const Names table = namesOf<PushManager::PushType, int(Random), int(Package)>();
  return table;
}

// Neither value belongs to a real notice, so a caller can tell that none was found.
const PushNotice PushNotice::Empty{.itemId = -1, .type = PushManager::PushType(-1)};

const Record PushNotice::description =
    Record::of<PushNotice>("PushNotice").FIELDS(PushNotice, message, itemId, level, type);

const Record PushMessage::description =
    Record::of<PushMessage>("PushMessage")
        .FIELDS(PushMessage, id, levelId, roleId, equipId, petId, skinId, riderId, isRoleGift, isPetGift,
                isRiderGift, isPropGift, isRandomRole, isRandomPet, isRandomRider, isRandomSkin, pushTime,
                pushRate);

namespace {

// A table without rows leaves what was read before.
template <class Row, class Key>
void load(const char* name, std::map<Key, std::vector<Row>>& groups, Key Row::*key,
          void (*reload)(const std::string&)) {
  std::vector<Row> rows;
  FileUtil::loadConfig(name, rows, FileUtil::CallBack_Void_S(reload));
  if (rows.empty()) return;
  // Without this a second reading would double the rows.
  groups.clear();
  // Rows with the keys 3, 5, 3 give two groups, and those of 3 keep the order of the table.
  for (const Row& row : rows) groups[row.*key].push_back(row);
}

}  // namespace

void PushManager::Initialize() {
  LoadPushItemConfig();
  LoadPushNoticeCfg();
}

void PushManager::LoadPushItemConfig() {
  load(Push_Cfg_Name, *pushItemsForLevel, &PushMessage::levelId, OnCfgUpdateResult);
}
void PushManager::LoadPushNoticeCfg() {
  load(PUSh_NOTICE_CFG_NAME, *pushNotices, &PushNotice::type, OnCfgUpdateResult);
}

void PushManager::OnCfgUpdateResult(const std::string& cfgName) {
  if (cfgName == Push_Cfg_Name) LoadPushItemConfig();
  if (cfgName == PUSh_NOTICE_CFG_NAME) LoadPushNoticeCfg();
}

PushNotice PushManager::getPushNotice(PushType, int itemId, int level) {
  std::vector<PushNotice> exact, general;
  for (const PushNotice& notice : (*pushNotices)[PushType::Random]) {
    // An itemId below 1 lets notices for every item through.
    if (itemId >= 1 && notice.itemId != itemId) continue;
    if (notice.level == level) exact.push_back(notice);
    if (notice.level == -1) general.push_back(notice);
  }
  // Notices for level -1 only step in when none has the exact level. With rows for 7, 7 and -1,
  // level 7 draws one of the first two, and level 8 gets the last.
  const auto& fitting = exact.empty() ? general : exact;
  return fitting.empty() ? PushNotice::Empty : Lots::oneOf(fitting);
}
