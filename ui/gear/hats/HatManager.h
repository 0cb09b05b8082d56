// The hats, and the one that the player wears.
#pragma once

#include "ui/gear/hats/HatConfig.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/records/RecordManager.h"

// Adds hat names to what RecordManager does: the lookups search its records, and the current hat
// is its current ID. The questions about buying and upgrading are answered by GameHelper.
class HatManager final : public RecordManager<HatConfig> {
 public:
  static inline Lazy<HatManager> instance;
  // The base gets the table name and the key for the worn hat, with -1 as its default, before
  // Initialize runs.
  HatManager() : RecordManager("HatAttrs", {"cur_hat_itemID", Store::Scrambled, -1}) { Initialize(); }

  std::shared_ptr<HatConfig> getHatConfigByItemID(int itemID) const { return records.find(itemID); }
  // Takes the hat's index, which also serves as its page number, not its item ID.
  std::shared_ptr<HatConfig> getHatConfigByIndex(int index) const {
    return records.findBy(&HatConfig::index, index);
  }
  int getHatConfigCount() const { return count(); }

  int getCurHatItemID() const { return ICurrentID(); }  // -1: none
  void setCurHatItemID(int itemID) { setICurrentID(itemID); }
  void syncHatByItemID(int /*itemID*/) const {}  // a run asks for no hat

  bool isBuySomeThing() const { return !GameHelper::getListAvailableIsGet(*this).empty(); }
  bool isBuyVailable() const { return GameHelper::isAnyUnlockDontPay(*this); }
  bool isUpgradeVailable(const HatConfig& hat) const { return GameHelper::isUpgradeDontPay(hat); }
  std::vector<int> getNotBuyList() const {
    return GameHelper::itemsOf(GameHelper::getListAvailableUnlock(*this));
  }
};
