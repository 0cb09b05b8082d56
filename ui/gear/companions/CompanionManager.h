// The companions. Three of them go along with the player.
#pragma once

#include "ui/gear/companions/CompanionConfig.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/records/RecordManager.h"

class CompanionManager final : public RecordManager<CompanionConfig> {
 public:
  static constexpr int kSlots = 3;
  static inline Lazy<CompanionManager> instance;
  CompanionManager();

  int getCount() const { return count(); }
  std::shared_ptr<CompanionConfig> getCompanionByItemID(int itemID) const { return records.find(itemID); }
  std::shared_ptr<CompanionConfig> getCompanionByIndex(int index) const {
    return records.findBy(&CompanionConfig::index, index);
  }

  // The items of those who go along, and -1 for each empty place. Empty places are the last ones.
  std::vector<int> getCurrentItemIDs() const;
  bool isCurrentItemID(int itemID) const;
  void setCurrentItemIDByIndex(int slot, int itemID);
  bool setCurrentItemID(int itemID);  // takes the last place; false for somebody who goes along already
  int getCurrentFighting() const;     // their power, added up

  std::vector<int> ICurrentIDs() const override { return getCurrentItemIDs(); }
  void setICurrentIDs(std::vector<int> itemIDs) override;
  int ICurrentID() const override;
  void setICurrentID(int itemID) override;

  bool isBuyVailable() const { return GameHelper::isAnyUnlockDontPay(*this); }
  bool isUpgradeVailable(const CompanionConfig& companion) const {
    return GameHelper::isUpgradeDontPay(companion);
  }
};
