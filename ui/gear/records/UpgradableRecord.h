// A thing that the player can own and make stronger, as a row of its table: what it costs, and what each level brings. Its item
// says whether the player has it, and its level.
//
//   struct BackpackConfig final : UpgradableRecord {
//     int index = 0;
//     static const Record description;      // the columns of the table; most fill the fields below
//   };
//
// A `RecordManager` holds all things of one kind. `FighterRecord` and `EvolvingRecord` are for those that are alike in more.
#pragma once

#include "core/items/IPayData.h"
#include "core/tables/LevelValues.h"
#include "engine/base/Record.h"

struct UpgradableRecord : IPayData, IPropertyData {
  int itemID = 0;
  int minLevel = 1, maxLevel = 5;

  // Ids of prices. 0 is none.
  int unlockPayConfigId = 0, quickUpgradePayConfigId = 0;
  LevelValues<int> upgradePayConfigIDs;  // of the step up from each level

  // Ids of bonuses, -1 for none: the first bonus of all levels, then the second of all levels, and so on.
  LevelValues<int> propertyInfos{',', -1};

  std::shared_ptr<Item> Iitem() const override;
  bool isGet() const override;
  int getMinLevel() const override { return minLevel; }
  int getMaxLevel() const override { return maxLevel; }
  int getRebornMaxCount() const override { return 0; }

  int getPayConfigIDUnlock() const override { return unlockPayConfigId; }
  int getPayConfigIDUpgradeByLevel(int level) const override { return upgradePayConfigIDs.nearest(level); }
  int getUpgradePayConfigID(int level) const { return getPayConfigIDUpgradeByLevel(level); }
  int getPayConfigIDQuickUpgrade() const override { return quickUpgradePayConfigId; }
  int getPayConfigIDQuickReborn() const override { return 0; }

  int getPropertyDataByLevel(int level, int index) const override {
    return propertyInfos.slot(level, index, maxLevel);
  }
  // The same, but levels count from 0.
  int getPropertyInfoIDByLevel(int level, int index) const {
    return propertyInfos.slot(level + 1, index, maxLevel);
  }

  // Gives the player what was bought, with a line of text that says so.
  void dealSuccess(DealReason reason, int toLevel) override;

  virtual void Init() const;  // logs the lists that are broken, whenever the table was read

  // How much stronger a fighter is with it, in one number; -1 for what does not fight.
  virtual int getFightingValueDataByLevel(int /*level*/) const { return -1; }

 protected:
  static bool isUpgrade(DealReason reason) {
    return reason == DealReason::Upgrade || reason == DealReason::QuickUpgrade;
  }
  static void check(const std::string& problem, const char* complaint);  // logs it when there is one

  void unlockAt(int level) const;
  void upgradeTo(int level) const;
  static void tell(const std::string& text);
  virtual std::string name() const;

 private:
  void raise(int level) const;
};
