/*
 * Sets the maxima for wings and lets a successful unlock or upgrade bring a free item.
 */
#include "ui/gear/wings/WingConfig.h"

const Record WingConfig::description =
    Record::of<WingConfig, FighterRecord>("WingConfig").FIELDS(WingConfig, WingIcon, title, WingModeID);

WingConfig::WingConfig() {
  bloodMax = 7800;
  attackMax = 198;
  defenseMax = 354;
}

void WingConfig::dealSuccess(DealReason reason, int toLevel) {
  // The base class records the deal first; other reasons bring no free item.
  UpgradableRecord::dealSuccess(reason, toLevel);
  if (reason == DealReason::Unlock || isUpgrade(reason)) addFreeItem(toLevel);
}
