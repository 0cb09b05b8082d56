/*
 * Keeps the load state of advertisement units and derives from it how well a pool is stocked. A
 * load result ends the loading mark and either clears the failures or adds one and holds the unit
 * back for a while. ResetFailStatus later wipes old failures in pools that have nothing ready or
 * loading.
 */
#include "services/ads/ILoader.h"

#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "services/ads/DataHelper.h"
#include "services/ads/LogHelper.h"

namespace {

constexpr int kHoldsBack = 30'000;  // ms

}  // namespace

ILoader::Book ILoader::book(const AdUnit& unit) const {
  // A unit without an entry reads as a fresh Book, and looking it up adds nothing to the map.
  auto found = m_books.find(unit);
  return found == m_books.end() ? Book() : found->second;
}

const ILoader::Units& ILoader::unitsOf(AdType pool) {
  static const Units none;
  auto found = PushDataManager::ads().find(pool);
  return found == PushDataManager::ads().end() ? none : found->second;
}

int ILoader::count(AdType pool) const {
  return int(std::ranges::count_if(unitsOf(pool), [this](const AdUnit& unit) {
    Book state = book(unit);
    return state.isReady || state.isLoading;
  }));
}

void ILoader::addReady(const AdUnit& unit) {
  if (AdCounts::isPushItemHasPlayTimeToday(*unit)) m_books[unit].isReady = true;
}

void ILoader::loadResult(bool isLoaded, const AdUnit& unit) {
  Book& state = m_books[unit];
  state.isLoading = false;
  state.isHeldBack.stop();
  if (isLoaded) {
    state.failures = 0;
    state.failedAt = -1;
    return LogHelper::logI("{}, 加载成功[{}, {}]， 清除失败次数", unit->key(), nameOf(unit->mPoolType),
                           nameOf(unit->mAdUnitType));
  }
  ++state.failures;
  state.failedAt = Clock::realTime();
  // The action merely logs. What holds the unit back is that this timer is running, which
  // checkCanLoad asks for.
  state.isHeldBack = GHandler::WaitForMillSeconds(kHoldsBack, [unit] {
    LogHelper::logI("[{}, {}]失败30s, 被移除失败列表", nameOf(unit->mAdUnitType), unit->mAdUnitID);
  });
  LogHelper::logI("{}, 加载失败[{}, {}]， 当前失败次数为: {}", unit->key(), nameOf(unit->mPoolType),
                  nameOf(unit->mAdUnitType), state.failures);
}

void ILoader::ResetFailStatus() {
  int minutes = DataHelper::GetInt("resetDelay", 5);
  if (minutes < 1) return;
  for (auto& [unit, state] : m_books) {
    // With the default of 5 minutes, a failure at second 100 is old from second 400 on. A failedAt
    // of -1 means there is none to forgive.
    bool isOld = state.failedAt >= 0 && Clock::realTime() - state.failedAt >= minutes * 60;
    if (!isOld || count(unit->mPoolType) > 0) continue;
    state.isHeldBack.stop();
    state = {};
    Console::information("可重新加载: {}", unit->key());
  }
}
