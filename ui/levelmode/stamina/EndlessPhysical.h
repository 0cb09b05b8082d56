// Stamina without end, as the purchase sees it. The same item also counts the points of stamina, and is sold by the dozen; so the
// level says what was bought.
#pragma once

#include "core/items/IPayData.h"

struct EndlessPhysical : IPayData {
  static constexpr int kWithoutEnd = -1;   // the level
  static constexpr int kChargedAs = 1000;  // points, in the charge tables

  std::shared_ptr<Item> Iitem() const override;  // a copy that counts whether the player has it
  void dealSuccess(DealReason reason, int toLevel) override;
  int getPayConfigIDUnlock() const override;
  int getMinLevel() const override { return kWithoutEnd; }
  int getMaxLevel() const override { return kWithoutEnd; }
  int getRebornMaxCount() const override { return 0; }
  bool isGet() const override;

  // It can only be unlocked.
  int getPayConfigIDUpgradeByLevel(int) const override { return -1; }
  int getPayConfigIDQuickReborn() const override { return -1; }
  int getPayConfigIDQuickUpgrade() const override { return -1; }
};
