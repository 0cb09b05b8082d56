/*
 * Runs the cycle that keeps the pools stocked. startLoad lets Loader_ECPM choose units, hands them
 * to the device and starts a one-minute timeout for each. A result or a timeout is written into
 * the books, and then the pool is looked at again; play results and closings lead there too. A
 * pool that wants more but has no unit to load is tried again after a minute. LoadEvents must be
 * open before startInit, which uses its instance unchecked.
 */
#include "services/ads/LoaderManager.h"

#include "engine/base/Console.h"
#include "engine/base/Lazy.h"
#include "engine/base/Numbers.h"
#include "services/ads/DataHelper.h"
#include "services/ads/IPlat.h"
#include "services/ads/LoadEvents.h"
#include "services/ads/Loader_ECPM.h"
#include "services/ads/LogHelper.h"
#include "services/ads/VideoEvents.h"
#include "services/ads/WAdsAPI.h"

namespace {

constexpr int kMinute = 60'000;  // ms

Lazy<Loader_ECPM> mLoader;
Global<std::map<AdUnit, GHandler::Timer>> loadTimeoutTimers;
Global<std::map<AdType, GHandler::Timer>> retries;  // one for each pool

void report(const EventData& data, int position, const std::string& message) {
  PlatManager::CurrentPlat().SendWQLog(data.channel, int(data.poolType), position, message, data.unit);
}
std::string problemOf(const EventData& data) {
  return toText(data.code) + "_" + data.message;
}

void retryLater(AdType pool) {
  GHandler::Timer& retry = (*retries)[pool];
  // A retry that is already running is not pushed back. When its action calls startLoad, its entry
  // has left the Handler's map, so a pool that still finds nothing can schedule the next retry
  // here.
  if (retry.isRunning()) return;
  retry = GHandler::WaitForMillSeconds(
      kMinute, [pool] { LoaderManager::startLoad(pool, "startLoad > wait60 > no items"); });
}

void giveUpLoading(const AdUnit& unit) {
  LogHelper::logI("[{}] 加载超时， 尝试下一家加载", unit->name());
  // Drops just the Timer. The action that is running now, and the `unit` it holds, are kept alive
  // by Handler::onFrame.
  loadTimeoutTimers->erase(unit);
  // The failure has to be booked first. While the unit is marked as loading it counts as stock,
  // and startLoad could decide that nothing is needed. The failure also holds this unit back, so
  // that another gets its turn.
  mLoader->loadResult(false, unit);
  LoaderManager::startLoad(unit->mPoolType, "startLoad > wait60 > timeout");
}

void refill(AdType pool, const std::string& reason) {
  // Bars refills after events. startInit, timeouts and retries call startLoad directly and can
  // still load this pool.
  if (pool == AdType::OpenScreen) return LogHelper::logI("开屏广告不尝试重新加载");
  if (!mLoader->NeedCacheNext(pool)) return LogHelper::logI("广告池{}, 不需要加载广告", nameOf(pool));
  LoaderManager::startLoad(pool, reason);
}

// Each run schedules the next one, so a second call from outside would start a second chain beside
// the first.
void resetRepeatedly() {
  GHandler::WaitForMillSeconds(kMinute, [] {
    Console::information("重置广告失败状态");
    mLoader->ResetFailStatus();
    resetRepeatedly();
  });
}

// A unit that is not found in the configuration leaves the books untouched, but its result is
// still reported and its pool refilled.
void onLoadResult(bool isLoaded, EventData data) {
  AdType pool = data.poolType;
  AdUnit unit = PushDataManager::findAdDetail(pool, data.key());
  // addReady ignores a unit without plays left today. Such a unit ends up neither ready nor
  // loading.
  if (unit && isLoaded) mLoader->addReady(unit);
  if (unit) {
    // A result that comes after the timeout finds no timer here but is booked all the same: a late
    // success still makes the unit ready and clears its failures.
    if (auto waiting = loadTimeoutTimers->extract(unit)) {
      waiting.mapped().stop();
      LogHelper::logI("[{}], 加载结果{} 取消加载超时等待", unit->name(), isLoaded);
    }
    mLoader->loadResult(isLoaded, unit);
  }
  if (!unit || !isLoaded)
    report(data, 0, problemOf(data));
  else if (pool == AdType::Banner)
    BannerController::onLoaded();
  else
    report(data, 0, "loaded");
  // Must follow the changes to the books, because NeedCacheNext counts ready and loading units
  // from them.
  refill(pool, "startInit > loadCB > NeedCacheNext > CheckCanLoadAd");
  mLoader->printStatus(pool);
}

void sendResult(const std::string& event, const EventData& data) {
  IPlat& device = PlatManager::CurrentPlat();
  std::string name = getAdName(data.poolType) + event;
  device.SendFirebaseLog(name, data.channel);
  device.SendFirebaseLog(name + "_" + data.channel, "");
  device.SendFacebookLog(name, data.channel);
}

void onPlayResult(bool isPlayed, int position, EventData data) {
  AdUnit unit = PushDataManager::findAdDetail(data.poolType, data.key());
  // A play of a unit that is not in the configuration is sent as PlayFail and uses up no limit,
  // even if the device calls it a success.
  bool isCounted = unit && isPlayed;
  sendResult(isCounted ? "PlaySuccess" : "PlayFail", data);
  report(data, position, isCounted ? "1" : problemOf(data));
  if (isCounted) {
    VideoEvents::sendEventLogs(data.poolType);
    AdCounts::AddAdPlayedTimesToDayAtPosition(position);
    AdCounts::AddPushItemAlreadyPlayTimesToday(*unit);
  }
  if (unit)
    LogHelper::logI(
        "[{}, {}, {}, {}] 播放成功, 已播放次数为: {} / {}", nameOf(data.poolType), unit->mAdPlat,
        unit->mAdUnitID, unit->mAdUnitECPM, AdCounts::GetPushItemAlreadyPlayTimesToday(*unit),
        unit->mAdUnitLimit);
  refill(data.poolType, "startInit > PlayEvent NeedCacheNext");  // one that fails to open is never closed
  mLoader->printStatus(data.poolType);
}

}  // namespace

void LoaderManager::startInit() {
  resetRepeatedly();
  LoadEvents& events = *LoadEvents::instance;
  events.LoadResultEvent.add(events, onLoadResult);
  events.PlayResultEvent.add(events, onPlayResult);
  events.ShowEvent.add(
      events, [](int position, const EventData& data) { report(data, position, getAdName(data.poolType)); });
  events.CloseEvent.add(events, [](int, const EventData& data) {
    refill(data.poolType, "startInit > CloseEvent NeedCacheNext");
  });
  // Pools without units need no check here, as startLoad ends at once for them.
  for (const Names::Entry& type : names(AdType()).entries())
    if (AdType pool = AdType(type.value); pool != AdType::Null) startLoad(pool, "startInit");
}

void LoaderManager::startLoad(AdType pool, const std::string& reason) {
  Console::information("[{}]开始加载广告池: {}", reason, nameOf(pool));
  // Checked here as well as in refill, because timeouts, retries and startInit come here directly.
  if (!mLoader->NeedCacheNext(pool))
    return LogHelper::logI("当前不需要再缓存广告， 本次请求终止[{}]", nameOf(pool));
  ILoader::Units units = mLoader->getNextLoadItems(pool);
  if (units.empty()) {
    LogHelper::logI("当前没有可以缓存的广告版位， 本次请求终止[{}]， 等1分钟之后进行重新尝试", nameOf(pool));
    return retryLater(pool);
  }
  PlatManager::CurrentPlat().LoadAd(pool, units);
  for (const AdUnit& unit : units) {
    // Once marked, a unit counts toward the stock and is passed over by checkCanLoad, so the next
    // startLoad does not ask for it twice.
    mLoader->AddLoading(unit);
    (*loadTimeoutTimers)[unit] = GHandler::WaitForMillSeconds(kMinute, [unit] { giveUpLoading(unit); });
  }
}

AdUnit LoaderManager::getReadyAd(AdType pool) {
  return mLoader->getNextReadyAd(pool);
}
void LoaderManager::removeReady(const AdUnit& unit) {
  mLoader->RemoveReady(unit);
  retryLater(unit->mPoolType);  // the device may never say what became of it
}
