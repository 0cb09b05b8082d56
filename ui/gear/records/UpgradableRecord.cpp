/*
 * Carries out a purchase on the item behind a record. A deal ends in unlockAt or upgradeTo, and
 * both set the level through raise, which never lowers it.
 */
#include "ui/gear/records/UpgradableRecord.h"

#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "ui/gear/weapons/FightAddManger.h"
#include "ui/shell/panels/UIManager.h"

std::shared_ptr<Item> UpgradableRecord::Iitem() const {
  return ItemManager::instance->GetItem(itemID);
}

bool UpgradableRecord::isGet() const {
  return Iitem()->Count() > 0;
}

std::string UpgradableRecord::name() const {
  return Iitem()->name;
}

// Reasons other than an unlock or an upgrade do nothing here, and only an unlock shows a text.
void UpgradableRecord::dealSuccess(DealReason reason, int toLevel) {
  if (reason == DealReason::Unlock) {
    unlockAt(toLevel);
    tell("恭喜您解锁 " + name());
  } else if (isUpgrade(reason)) {
    upgradeTo(toLevel);
  }
}

void UpgradableRecord::Init() const {
  check(propertyInfos.problem(), "解析技能信息出错");
}

void UpgradableRecord::check(const std::string& problem, const char* complaint) {
  if (!problem.empty()) OstrunLog::Error(complaint);
}

// Nobody has two of a kind.
void UpgradableRecord::unlockAt(int level) const {
  // The difference brings the count to 1: it adds 1 to none and 0 to one. This comes before the
  // level is raised.
  ItemManager::instance->AddItem(itemID, 1 - Iitem()->Count());
  raise(level);
}

// A payment may be answered after the player has got further in another way.
void UpgradableRecord::raise(int level) const {
  // An answer for level 5 leaves an item at level 7 as it is.
  ItemManager::instance->UpgradeItemTo(itemID, std::max(level, Iitem()->Level()));
}

void UpgradableRecord::upgradeTo(int level) const {
  raise(level);
  int fightingValue = getFightingValueDataByLevel(level);
  // A value of -1 marks what does not fight, and the manager may not exist yet.
  if (fightingValue >= 0 && FightAddManger::instance) FightAddManger::instance->UpFightValue(fightingValue);
}

void UpgradableRecord::tell(const std::string& text) {
  if (UIManager::instance) UIManager::instance->showAlertTip(text);
}
