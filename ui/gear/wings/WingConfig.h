// A row of the table "wingAttrs": the wings of a role.
#pragma once

#include "ui/gear/records/FighterRecord.h"

struct WingConfig final : FighterRecord {
  static const Record description;
  WingConfig();

  std::string WingIcon, title;
  int WingModeID = 0;  // the item that shows them alone

  // It brings one bonus, in whatever place it is asked for.
  int getPropertyDataByLevel(int level, int /*index*/) const override { return propertyInfos.exact(level); }

  void dealSuccess(DealReason reason, int toLevel) override;
};
