// A row of the table "wingAttrs": the wings of a role.
#pragma once

#include "ui/roles/records/FighterRecord.h"

struct WingConfig final : FighterRecord {
  static const Record description;
  WingConfig();

  std::string WingIcon, title;
  int WingModeID = 0;  // the item that shows them alone

  void dealSuccess(DealReason reason, int toLevel) override;
};
