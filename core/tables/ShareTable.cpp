/*
 * Fills its table only when InitShareConfig runs on iOS. Elsewhere that call returns before it
 * sets the callback or loads a row, so GetShareConfig finds none.
 */
#include "core/tables/ShareTable.h"

#include "core/data/Channels.h"
#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"

const Record ShareConfig::description =
    Record::of<ShareConfig>("ShareConfig").FIELDS(ShareConfig, id, name, shareId);

namespace {

struct ShareTable {
  ConfigTable<ShareConfig> rows{"shareCfg-vios", &ShareConfig::id};
};
Lazy<ShareTable> shareCfgList;

}  // namespace

void GameHelper::InitShareConfig(const Callback<ShareConfig>& showSharePanel) {
  if (!IsIOS()) return;
  *m_showSharePanel = showSharePanel;
  shareCfgList->rows.loadOnce();
}

std::shared_ptr<ShareConfig> GameHelper::GetShareConfig(int id) {
  return shareCfgList->rows.find(id);
}
