// What players can share on iOS, from the table "shareCfg-vios". Other systems share nothing.
#pragma once

#include <memory>

#include "engine/base/Callback.h"
#include "engine/base/Global.h"
#include "engine/base/Record.h"

struct ShareConfig {
  int id = 0;
  std::string name;
  int shareId = 0;
  static const Record description;
};

namespace GameHelper {

inline Global<Callback<ShareConfig>> m_showSharePanel;

void InitShareConfig(const Callback<ShareConfig>& showSharePanel);
// None when there is no such row, and before the call above.
std::shared_ptr<ShareConfig> GetShareConfig(int id);

}  // namespace GameHelper
