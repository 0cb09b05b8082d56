/*
 * Chooses what to load and what to show by walking a pool's list from the front, so the order of
 * that list decides which unit comes first. Units are filtered by their plays of the day, their
 * state and their failures, all read from the books of ILoader. Batch size, stock size and number
 * of tries come from DataHelper for each pool.
 */
#include "services/ads/Loader_ECPM.h"

#include <algorithm>

#include "engine/base/Numbers.h"
#include "services/ads/DataHelper.h"
#include "services/ads/LogHelper.h"

namespace {

constexpr const char* kHuawei = "huaweiad";
constexpr int kHuaweiRetries = 2;

// The number of the pool ends the key: pool 2 reads "batchSize_2". Without a stored value the
// result is 3.
int setting(const char* name, AdType pool) {
  return DataHelper::GetInt(name + toText(int(pool)), 3);
}
int getBatchSize(AdType pool) {
  return setting("batchSize_", pool);
}
int getReadyCacheSize(AdType pool) {
  return setting("readyCacheSize_", pool);
}

}  // namespace

bool Loader_ECPM::checkCanLoad(AdType pool, const AdUnit& unit) const {
  if (pool != AdType::Banner && !AdCounts::isPushItemHasPlayTimeToday(*unit)) return false;
  Book state = book(unit);
  if (state.isLoading || state.isReady || state.isHeldBack.isRunning()) return false;
  // With the default of 3, a unit is still tried after 2 failures and left out after 3. A success
  // or ResetFailStatus brings the count back to 0.
  return state.failures < (unit->mAdPlat == kHuawei ? kHuaweiRetries : setting("retryTimes_", pool));
}

ILoader::Units Loader_ECPM::getNextLoadItems(AdType pool) const {
  Units items;
  for (const AdUnit& unit : unitsOf(pool)) {
    if (!checkCanLoad(pool, unit)) continue;
    items.push_back(unit);
    // Tested after adding, so one unit gets through even with settings of 0. With a batch size of
    // 5 and a cache size of 2, the second test stops at 3 units.
    if (int(items.size()) >= getBatchSize(pool) || int(items.size()) > getReadyCacheSize(pool)) break;
  }
  if (items.empty())
    LogHelper::logI("{} 广告池暂时没有可以缓存的广告", nameOf(pool));
  else
    LogHelper::logI("{} 存在可请求广告 {}", nameOf(pool), items.front()->mAdUnitID);
  return items;
}

AdUnit Loader_ECPM::getNextReadyAd(AdType pool) const {
  const Units& units = unitsOf(pool);
  // The first ready unit wins, even if a later one was loaded earlier.
  auto found = std::ranges::find_if(units, [this](const AdUnit& unit) { return book(unit).isReady; });
  return found == units.end() ? nullptr : *found;
}

bool Loader_ECPM::NeedCacheNext(AdType pool) const {
  // Keeps startLoad from scheduling a retry every minute for a pool that has nothing configured.
  if (unitsOf(pool).empty()) return false;
  bool isOneEnough = pool == AdType::Banner || pool == AdType::OpenScreen;
  // Loading units count too: with a size of 3, one ready and two loading are enough, and no
  // further request goes out.
  return count(pool) < (isOneEnough ? 1 : getReadyCacheSize(pool));
}

void Loader_ECPM::printStatus(AdType pool) const {
  // Leaves before the walk through the pool, so no texts are put together while the log is closed.
  if (!*LogHelper::openLog) return;
  if (unitsOf(pool).empty()) return LogHelper::logI("广告池 {}没有广告配置数据", nameOf(pool));
  LogHelper::logI("\n\n\n>>>>>>>>>> 广告池 {} 的当前状态开始 <<<<<<<<<<", nameOf(pool));
  for (const AdUnit& unit : unitsOf(pool)) {
    Book state = book(unit);
    std::string name = fmt::format("[{}, {}, {}]", unit->mAdPlat, unit->mAdUnitID, unit->mAdUnitECPM);
    if (state.isReady || state.isLoading)
      LogHelper::logI("{} {}", name, state.isReady ? "缓存成功" : "缓存中");
    else
      LogHelper::logI("{} 失败: {}, 失败列表? {}", name, state.failures, state.isHeldBack.isRunning());
  }
  if (!getNextReadyAd(pool)) LogHelper::logI("广告池{}没有加载好的广告位", nameOf(pool));
  LogHelper::logI(">>>>>>>>>> 广告池 {} 的当前状态结束 <<<<<<<<<<\n\n\n", nameOf(pool));
}
