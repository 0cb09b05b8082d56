/*
 * Keeps the units of each pool, the rule of each position and each pool's text of positions in
 * three maps that all methods share. The adding methods fill them, and sort puts the units in
 * order; it has to run after the last addition, since new units go to the end. The queries then
 * join this data with the play counts of AdCounts to decide whether something may be shown.
 */
#include "services/ads/PushDataManager.h"

#include <algorithm>

#include "engine/base/Global.h"
#include "engine/base/Numbers.h"
#include "engine/base/Utf8.h"
#include "engine/storage/Json.h"
#include "services/ads/DataHelper.h"
#include "services/ads/LogHelper.h"

namespace {

Global<std::map<int, AdCoverParam>> mConvertParams;
Global<std::map<AdType, PushDataManager::Units>> mAdMap;
Global<std::map<AdType, std::string>> mPosControl;

const PushDataManager::Units& unitsOf(AdType pool) {
  // An unknown pool gets this shared empty list; creating an entry for it would make HasData true.
  static const PushDataManager::Units none;
  auto found = mAdMap->find(pool);
  return found == mAdMap->end() ? none : found->second;
}

}  // namespace

std::optional<AdCoverParam> AdCoverParam::Parse(const Json& object) {
  // The position is the key of the rule, so an entry without a readable one gives no rule.
  std::optional<int> site = parseInt(object["site"].text());
  if (!site) return std::nullopt;
  return AdCoverParam{*site, object["rate"].integer(), object["limit"].integer()};
}

std::string AdCoverParam::text() const {
  return fmt::format("位置[{}] 概率[{}] 日限定次数[{}] ", position, mPushRate, maxPlayTimeOneDay);
}

void PushDataManager::addConvertItem(const AdCoverParam& rule) {
  (*mConvertParams)[rule.position] = rule;
}

void PushDataManager::addAdPoolDatas(AdType pool, const Units& units, const std::string& positions) {
  // A second call for the same pool adds to its units but replaces its positions. Even an empty
  // list creates the pool.
  Units& all = (*mAdMap)[pool];
  for (const AdUnit& unit : units)  // the device's answers could not tell equal ones apart
    if (!findAdDetail(pool, unit->key())) all.push_back(unit);
  (*mPosControl)[pool] = trimmed(positions);
}

void PushDataManager::sort() {
  for (auto& [pool, units] : *mAdMap) {
    // Units of equal value keep the order in which they were added.
    std::stable_sort(units.begin(), units.end(), [](const AdUnit& a, const AdUnit& b) {
      return a->mAdUnitECPM > b->mAdUnitECPM;
    });
    std::string lines;
    for (const AdUnit& unit : units) lines += "\n\t" + unit->text();
    LogHelper::logI("广告池[{}]的排序为： {}", nameOf(pool), lines);
  }
}

bool PushDataManager::HasData() {
  return !mAdMap->empty();
}
const std::map<AdType, PushDataManager::Units>& PushDataManager::ads() {
  return *mAdMap;
}

const AdCoverParam* PushDataManager::findConvertParam(int position) {
  auto found = mConvertParams->find(position);
  return found == mConvertParams->end() ? nullptr : &found->second;
}

AdUnit PushDataManager::findAdDetail(AdType pool, const std::string& key) {
  const Units& units = unitsOf(pool);
  auto found = std::ranges::find_if(units, [&](const AdUnit& unit) { return unit->key() == key; });
  return found == units.end() ? nullptr : *found;
}

bool PushDataManager::isAtLimit(int position) {
  const AdCoverParam* rule = findConvertParam(position);
  // A position without a rule has no limit. With a limit of 3 it is closed after the third play,
  // with 0 from the start.
  return rule && AdCounts::GetAdPlayedTimesToDayAtPosition(position) >= rule->maxPlayTimeOneDay;
}

bool PushDataManager::checkCanPlayToday(int position, AdType pool) {
  // A picture needs a rule for its position, while a video can do without one.
  if (isAtLimit(position) || (pool == AdType::AD && !findConvertParam(position))) return false;
  return std::ranges::any_of(
      unitsOf(pool), [](const AdUnit& unit) { return AdCounts::isPushItemHasPlayTimeToday(*unit); });
}

bool PushDataManager::isPlayedAtPosition(AdType pool, int position) {
  const std::string& positions = (*mPosControl)[pool];
  // A pool without a text counts as "all". A text such as "3,5" allows just these two positions.
  if (positions.empty() || positions == "all") return true;
  if (positions == "none") return false;
  return std::ranges::any_of(
      split(positions, ','), [&](const std::string& one) { return toInt(one, 0) == position; });
}
