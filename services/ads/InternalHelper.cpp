/*
 * Takes a request to show an advertisement, decides on it, shows a unit or refuses, and reports
 * the decision to the statistics. A shown unit has its callback stored in callMap under its key
 * until a play result arrives or a deadline runs out; a refused request is answered at once. The
 * events of LoadEvents move that deadline or end the wait. A short timer for each pool keeps a
 * second advertisement from starting right after the first.
 */
#include "services/ads/InternalHelper.h"

#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/device/Platform.h"
#include "engine/storage/Preferences.h"
#include "services/ads/AdHelper.h"
#include "services/ads/DataHelper.h"
#include "services/ads/Handler.h"
#include "services/ads/IPlat.h"
#include "services/ads/LoadEvents.h"
#include "services/ads/LoaderManager.h"
#include "services/ads/LogHelper.h"
#include "services/ads/PushDataManager.h"

namespace {

constexpr int kPlays = 3000;              // ms for which no other of the pool begins
constexpr int kMostSilence = 2 * 60'000;  // ms after which a result comes no more
constexpr int kSilenceAfterClose = 1000;

struct Waiting {
  Callback<bool> callback;
  GHandler::Timer givingUp;
};
Global<std::map<std::string, Waiting>> callMap;           // by unit
Global<std::map<AdType, GHandler::Timer>> playStatusMap;  // runs while one of the pool plays
Global<std::map<std::string, int>> PosMap;                // by unit
Global<std::map<AdType, int>> playResultLogMap;           // when a request was last reported, in seconds
Global<std::string> lastSendAction;

// The entry leaves the map before the callback fires. A second result for the same unit therefore
// finds nothing, and the callback may itself ask for that unit again.
void answer(const std::string& unit, bool isPlayed) {
  auto waiting = callMap->extract(unit);
  if (!waiting) return;
  waiting.mapped().givingUp.stop();
  waiting.mapped().callback.fire(isPlayed);
}

// Replaces the deadline of a waiting unit: two minutes from the request, two more from its start,
// then one second after it closes. That last second leaves room for a play result that comes after
// the closing. A unit that nobody waits for is left alone.
void waitForResult(const std::string& unit, int milliseconds) {
  auto waiting = callMap->find(unit);
  if (waiting == callMap->end()) return;
  waiting->second.givingUp.stop();
  waiting->second.givingUp = GHandler::WaitForMillSeconds(milliseconds, [unit] { answer(unit, false); });
}

struct Decision {
  const char* tag;  // for statistics
  AdStatus status;
  AdUnit unit;  // none: nothing is shown
};

std::string placeText(const AdCoverParam& rule) {
  return fmt::format("位置{} 今日已播放{} / {}次", rule.position,
                     AdCounts::GetAdPlayedTimesToDayAtPosition(rule.position), rule.maxPlayTimeOneDay);
}

// None: the picture may be shown.
std::optional<Decision> refusedPicture(int position) {
  if (Preferences::getInt("__ad_vip__") == 1) return Decision{"vip", AdStatus::VIP};
  const AdCoverParam* rule = PushDataManager::findConvertParam(position);
  if (!rule) {
    LogHelper::logI("位置{} 没有配置高级选项， 不播放插屏", position);
    return Decision{"no_advance", AdStatus::NO_ADVANCE};
  }
  int chance = Random::range(1, 101);
  // A rate of 30 lets a draw of 30 pass and refuses 31. A rate of 0 refuses every draw, since they
  // begin at 1.
  if (rule->mPushRate < chance) {
    LogHelper::logI("{}， 概率控制不播放插屏{} -> {}", placeText(*rule), chance, rule->mPushRate);
    return Decision{"no_rate", AdStatus::RATE_SKIP};
  }
  LogHelper::logI("{}， 概率通过{} -> {}, 播放插屏", placeText(*rule), chance, rule->mPushRate);
  return std::nullopt;
}

// The first reason that applies gives the status and the tag, so the order of the checks matters.
// The VIP, rule and chance checks apply to the AD pool alone; other pools go from the limit
// straight to the stock.
Decision decide(int position, AdType pool) {
  if (!PushDataManager::HasData()) return {"no_data", AdStatus::NO_CONFIG};
  // A pool that has not played yet gets a default Timer here, which reads as not running.
  if ((*playStatusMap)[pool].isRunning()) return {"playing", AdStatus::PLAYING};
  if (PushDataManager::isAtLimit(position)) {
    LogHelper::logI(
        "位置{} 今日播放次数已超过上限{} / {}， 不播放广告", position,
        AdCounts::GetAdPlayedTimesToDayAtPosition(position),
        PushDataManager::findConvertParam(position)->maxPlayTimeOneDay);
    return {"limit", AdStatus::PALY_TIMES_LIMIT};
  }
  if (pool == AdType::AD)
    if (auto refused = refusedPicture(position)) return *refused;
  if (AdUnit unit = LoaderManager::getReadyAd(pool)) return {"play", AdStatus::PLAYING, unit};
  LogHelper::logI("no ready");
  return {"no_ready", AdStatus::NO_READY};
}

void show(const AdUnit& unit, InternalHelper::Request& request) {
  std::string key = unit->key();
  // The new entry must be in place before waitForResult, which does nothing for a key it cannot
  // find.
  Waiting earlier = std::exchange((*callMap)[key], {std::move(request.callback)});
  // Left running, the old deadline would answer the new request with false, because both use the
  // same key.
  earlier.givingUp.stop();
  waitForResult(key, kMostSilence);
  (*PosMap)[key] = request.position;
  // These have to be set before ShowAd, which writes them into the JSON for the device.
  unit->bottom = request.bottom;
  unit->bgColor = request.bgColor;
  PlatManager::CurrentPlat().ShowAd(request.position, request.pool, *unit);
  // A banner stays ready and can be shown again. Units of other pools are used up by being shown.
  if (request.pool != AdType::Banner) LoaderManager::removeReady(unit);
  (*playStatusMap)[request.pool] = GHandler::WaitForMillSeconds(kPlays, [] {});
  earlier.callback.fire(false);  // whoever has asked for it before hears no more of it
}

// The device's own log gets at most one of many equal refusals a second.
bool isReported(const std::string& tag, AdType pool) {
  bool isRepeated = *lastSendAction == "playing" || *lastSendAction == "no_ready";
  int now = int(Clock::realTime()), last = std::exchange((*playResultLogMap)[pool], now);
  // These two tags reach Facebook and Firebase but not the device's log, and they leave
  // lastSendAction as it was.
  if (tag == "no_data" || tag == "no_advance") return false;
  // With the last request at second 10, one at second 11 is held back and one at 12 goes through.
  // The time is noted for dropped requests too, so a steady stream of them keeps moving the limit
  // on.
  return !isRepeated || now - last > 1;
}

void report(const Decision& decision, int position, AdType pool) {
  IPlat& device = PlatManager::CurrentPlat();
  std::string event = getAdName(pool) + std::string("Request");
  device.SendFacebookLog(event, decision.tag);
  device.SendFirebaseLog(event, decision.tag);
  if (!isReported(decision.tag, pool)) return;
  *lastSendAction = decision.tag;
  device.SendWQLog(decision.unit ? decision.unit->mAdPlat : "", int(pool), position, event, decision.tag);
}

}  // namespace

void InternalHelper::init() {
  // LoadEvents sets its instance once it is open, so a second call ends here and does not
  // subscribe the listeners twice.
  if (platform.isEditor || LoadEvents::instance) return;
  LoadEvents::open();
  LoadEvents& events = *LoadEvents::instance;
  events.ShowEvent.add(events, [](int, const EventData& data) { waitForResult(data.key(), kMostSilence); });
  events.CloseEvent.add(
      events, [](int, const EventData& data) { waitForResult(data.key(), kSilenceAfterClose); });
  events.PlayResultEvent.add(events, [](bool isPlayed, int, const EventData& data) {
    LogHelper::logI("播放成功: {}", data.unit);
    answer(data.key(), isPlayed);
  });
  // Asked for last, when the listeners are already in place.
  AdHelper::LoadADConfig();
}

AdStatus InternalHelper::showAd(Request request) {
  int position = request.position;
  AdType pool = request.pool;
  Decision decision = decide(position, pool);
  // Just one branch answers: show takes the callback over and answers it later, while a refusal
  // fires false before showAd returns.
  if (decision.unit)
    show(decision.unit, request);
  else
    request.callback.fire(false);
  report(decision, position, pool);
  return decision.status;
}

int InternalHelper::getPos(const EventData& data) {
  // Entries are not removed after closing, so a late event still finds its position. A unit that
  // has not been shown gives 0.
  auto found = PosMap->find(data.key());
  return found == PosMap->end() ? 0 : found->second;
}
