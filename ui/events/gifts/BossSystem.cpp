/*
 * Reads the rewards of a boss from the table, going round by remainder: with five rows, index 7
 * takes row 2. An empty table gives no items, without dividing by zero.
 */
#include "ui/events/gifts/BossSystem.h"

#include "core/log/OstrunLog.h"

const Record BossConfig::description =
    Record::of<BossConfig>("BossConfig").FIELDS(BossConfig, index, rewards);

void BossSystem::initLog() const {
  OstrunLog::Log("BossSystem initLog");
}

ItemManager::Items BossSystem::getRewardItem(int index) const {
  auto boss = getRewardCount() > 0 ? m_bosses.find(index % getRewardCount()) : nullptr;
  return boss ? ItemManager::instance->CloneItems(boss->rewards, '#') : ItemManager::Items();
}
