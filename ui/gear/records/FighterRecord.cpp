/*
 * Maps the columns of the table to fields and answers for health, attack and defence at a level.
 * The texts and the fighting value draw on the same three getters, so a panel and the total agree.
 */
#include "ui/gear/records/FighterRecord.h"

#include "core/items/ItemManager.h"
#include "ui/flow/DataController.h"
#include "ui/gear/bonuses/AdditionManager.h"

const Record FighterRecord::description =
    Record::of<FighterRecord>("FighterRecord")
        .FIELDS(FighterRecord, itemID, minLevel, maxLevel, unlockPayConfigId, quickUpgradePayConfigId,
                upgradePayConfigIDs)
        .field("propertyInfosStr", &FighterRecord::propertyInfos)
        .FIELDS(FighterRecord, bloodValue, attackValues, defenseValues, bloodMax, attackMax, defenseMax,
                showIndex, gradeSpriteName, desc);

int FighterRecord::getFightingValueDataByLevel(int level) const {
  return DataController::CalculatePowerAddition(
      getBloodDataByLevel(level), getAttackDataByLevel(level), getDefenseDataByLevel(level));
}

// An index outside 0 to 2 gives an empty text, not an error.
std::string FighterRecord::getPropertyInfor(int level, int idx) const {
  switch (idx) {
    case 0:
      return toText(getBloodDataByLevel(level));
    case 1:
      return toText(getAttackDataByLevel(level));
    case 2:
      return toText(getDefenseDataByLevel(level));
    default:
      return "";
  }
}

// The free item hangs on the first bonus of the level, slot 0. An id of -1 means that the bonus
// brings none, and the count is checked first so that a repeated call adds no second one.
void FighterRecord::addFreeItem(int level) const {
  int item = AdditionManager::instance->GetAddition(getPropertyDataByLevel(level, 0))->freeItemID;
  if (item != -1 && ItemManager::instance->GetItem(item)->Count() < 1)
    ItemManager::instance->AddItem(item, 1);
}
