#include "ui/gear/records/FighterRecord.h"

#include "core/items/ItemManager.h"
#include "ui/flow/DataController.h"
#include "ui/gear/bonuses/AdditionManager.h"

const Record FighterRecord::description =
    Record::of<FighterRecord>("FighterRecord")
        .field("itemID", &FighterRecord::itemID)
        .field("minLevel", &FighterRecord::minLevel)
        .field("maxLevel", &FighterRecord::maxLevel)
        .field("unlockPayConfigId", &FighterRecord::unlockPayConfigId)
        .field("quickUpgradePayConfigId", &FighterRecord::quickUpgradePayConfigId)
        .field("upgradePayConfigIDs", &FighterRecord::upgradePayConfigIDs)
        .field("propertyInfosStr", &FighterRecord::propertyInfos)
        .field("bloodValue", &FighterRecord::bloodValue)
        .field("attackValues", &FighterRecord::attackValues)
        .field("defenseValues", &FighterRecord::defenseValues)
        .field("bloodMax", &FighterRecord::bloodMax)
        .field("attackMax", &FighterRecord::attackMax)
        .field("defenseMax", &FighterRecord::defenseMax)
        .field("showIndex", &FighterRecord::showIndex)
        .field("gradeSpriteName", &FighterRecord::gradeSpriteName)
        .field("desc", &FighterRecord::desc);

int FighterRecord::getFightingValueDataByLevel(int level) const {
  return DataController::CalculatePowerAddition(
      getBloodDataByLevel(level), getAttackDataByLevel(level), getDefenseDataByLevel(level));
}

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

void FighterRecord::addFreeItem(int level) const {
  int item = AdditionManager::instance->GetAddition(getPropertyDataByLevel(level, 0))->freeItemID;
  if (item != -1 && ItemManager::instance->GetItem(item)->Count() < 1)
    ItemManager::instance->AddItem(item, 1);
}
