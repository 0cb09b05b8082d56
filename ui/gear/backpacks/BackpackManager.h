// The backpacks, and the one that the player carries.
#pragma once

#include "ui/gear/backpacks/BackpackConfig.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/records/RecordManager.h"

// Looks backpacks up by item or by page and tracks two choices that have separate setters. The
// carried one is the current ID of the base class. The counted one lives in the game data, written
// by `syncBackpackByItemID` and read by `counted`, which is where the bonuses are taken from.
class BackpackManager final : public RecordManager<BackpackConfig> {
 public:
  static inline Lazy<BackpackManager> instance;
  BackpackManager();

  std::shared_ptr<BackpackConfig> getBackpackConfigByItemID(int itemID) const { return records.find(itemID); }
  std::shared_ptr<BackpackConfig> getBackpackConfigByIndex(int index) const {
    return records.findBy(&BackpackConfig::index, index);
  }
  int getBackpackCount() const { return count(); }

  int getCurBackpackItemID() const { return ICurrentID(); }  // -1: none
  void setCurBackpackItemID(int itemID) { setICurrentID(itemID); }
  // The one whose bonuses count; -1: none.
  void syncBackpackByItemID(int itemID) const;
  // Null if the game data hold 0, so check the answer before use.
  std::shared_ptr<BackpackConfig> counted() const;

  bool isBuyVailable() const { return GameHelper::isAnyUnlockDontPay(*this); }
  bool isUpgradeVailable(const BackpackConfig& backpack) const {
    return GameHelper::isUpgradeDontPay(backpack);
  }
  std::vector<int> getNotBuyList() const {
    return GameHelper::itemsOf(GameHelper::getListAvailableUnlock(*this));
  }
};
