/*
 * Rows of the table are grouped into chains by version, and for each chain a step number and a
 * countdown are saved. A question about a chain first finds the step, then its row, and measures
 * the countdown against the wait in that row. Going on saves the next step, restarts the countdown
 * and emits `changed`.
 */
#include "ui/events/gifts/RewardTimeManager.h"

#include "core/log/OstrunLog.h"
#include "core/saved/PlayerUtils.h"
#include "core/tables/FileUtil.h"
#include "engine/base/Numbers.h"

const Record RewardTimeItem::description =
    Record::of<RewardTimeItem>("RewardTimeItem").FIELDS(RewardTimeItem, version, time, stringReward);

namespace {

std::string stepKey(int version) {
  return "RwardTimeItem_" + toText(version);
}

}  // namespace

void RewardTimeManager::init() {
  std::vector<RewardTimeItem> rows;
  FileUtil::loadConfig("RewardTimeAttr", rows, {*this, [this](const std::string&) { init(); }});
  // `init` is also run by the callback given to `loadConfig`, and the new rows would otherwise
  // pile up behind the old ones.
  m_chains.clear();
  for (const RewardTimeItem& row : rows) m_chains[row.version].push_back(row);
  changed.emit();
}

void RewardTimeManager::initDebug() const {
  OstrunLog::Log("RewardTimeSystem: initSuccess");
}

// An update may have made the chain shorter.
int RewardTimeManager::step(int version) const {
  return std::max(PlayerUtils::GetInt(stepKey(version), 0), 0) % int(m_chains.at(version).size());
}

const RewardTimeItem& RewardTimeManager::getRewardTimeItemByVersion(int version) const {
  return m_chains.at(version)[step(version)];
}

Countdown RewardTimeManager::getCountdownByVersion(int version) const {
  return Countdown("reward_timeItemButton" + toText(version), Store::Scrambled);
}

bool RewardTimeManager::isReady(int version) const {
  return getCountdownByVersion(version).left(getRewardTimeItemByVersion(version).time) == 0;
}

void RewardTimeManager::AddRewardTimeItemByVersion(int version) {
  int next = (step(version) + 1) % int(m_chains.at(version).size());
  PlayerUtils::Save(stepKey(version), next);
  // The new step is saved by now, so this is the wait of the next reward.
  getCountdownByVersion(version).restart(getRewardTimeItemByVersion(version).time);
  changed.emit();
}
