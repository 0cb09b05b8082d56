// A row of the table "goldSkin": the golden armour of a role.
#pragma once

#include "ui/gear/records/FighterRecord.h"

struct GoldenSkinConfig final : FighterRecord {
  static const Record description;
  GoldenSkinConfig();

  std::string SkinIcon, title;
  int WingModeID = 0;

  // It brings one bonus, in whatever place it is asked for.
  int getPropertyDataByLevel(int level, int /*index*/) const override { return propertyInfos.exact(level); }
};
