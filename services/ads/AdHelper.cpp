/*
 * Requests the configuration of the advertisements from the device and fills the pools from it. An
 * answer passes through onAnswer and `take`, which falls back to an earlier configuration when the
 * new one is unusable, and then through ParseADConfig. If nothing is usable, the request is
 * repeated after a pause, up to a limit. The settings of a pool go to DataHelper and its units to
 * PushDataManager; the loaders start only when all pools are in place.
 */
#include "services/ads/AdHelper.h"

#include "engine/base/Numbers.h"
#include "engine/base/Utf8.h"
#include "engine/storage/Preferences.h"
#include "services/ads/DataHelper.h"
#include "services/ads/Handler.h"
#include "services/ads/IPlat.h"
#include "services/ads/LoaderManager.h"
#include "services/ads/LogHelper.h"
#include "services/ads/PushDataManager.h"
#include "services/ads/WAdsAPI.h"
#include "services/device/JsonExtension.h"

namespace {

using namespace JsonExtension;

constexpr const char* kLastConfig = "ad_config_cache_pre";
constexpr int kMostRequests = 3, kPause = 30'000;  // ms
constexpr std::size_t kFields = 7;

Global<int> mAdReloadTimes;  // the requests so far

IPlat& device() {
  return PlatManager::CurrentPlat();
}

void reportConfig(const std::string& message) {
  device().SendWQLog("AdConfig", -1, 0, message, "");
}

// Null for what is no configuration, such as the error page of a server.
Json usable(const std::string& text) {
  Json configuration = JsonHelper::ParseToJson(text);
  // A missing status reads as 0, so only an explicit 1 makes a configuration usable.
  return optInt(configuration, "status", 0) == 1 ? configuration : Json();
}

// The logs have the length of a configuration in place of its text, in which the keys of the networks stand.
Json earlierConfig() {
  std::string text = Preferences::getText(kLastConfig);
  Json stored = usable(text);
  if (!stored.isNull()) {
    LogHelper::logI("缓存中读取到配置:{}", text.size());
    return stored;
  }
  // Second choice, when nothing usable is stored. The result is null if this one is unusable too,
  // and `take` then waits and asks again.
  text = device().GetDefaultAdConfig();
  Json delivered = usable(text);
  if (!delivered.isNull()) {
    LogHelper::logI("本地默认配置:{}", text.size());
    device().SendFirebaseLog("AdConfigCache", "");
  }
  return delivered;
}

void take(const std::string& answer) {
  LogHelper::logI("从服务器获取到广告配置数据: {}", answer.size());
  Json configuration = usable(answer);
  if (!configuration.isNull()) {
    // Stored only after the check, so a bad answer cannot replace the last good one.
    Preferences::setText(kLastConfig, answer);
    // The clock must be set before DataHelper::load below, which uses the current day to decide
    // which counters to drop. Only a fresh answer sets it, since the date in a stored one is old.
    if (auto now = Date::parse(optString(configuration, "dt", ""))) WAdsAPI::setNow(*now);
  } else {
    configuration = earlierConfig();
  }
  if (configuration.isNull()) {
    LogHelper::logI("没有获取到广告控制参数， 间隔30秒重新请求");
    // LoadADConfig counts the requests itself, so this chain ends after the third one.
    GHandler::WaitForMillSeconds(kPause, AdHelper::LoadADConfig);
    return;
  }
  device().SendFirebaseLog("AdConfigSuccess", "");
  DataHelper::load();
  AdHelper::ParseADConfig(configuration);
}

void onAnswer(const std::string& answer) {
  LogHelper::logI("ADStringCallback OnResult: {}", answer.size());
  try {
    take(answer);
  } catch (const std::exception& error) {
    // ParseADConfig catches its own exceptions and reports them as "e2:". What arrives here as
    // "e1:" comes from the steps before it.
    LogHelper::logE(error.what());
    device().SendFirebaseLog("AdConfigEx", "");
    reportConfig(std::string("e1:") + error.what());
  }
}

// An empty result means that the unit can be used. A play limit that cannot be read has become 0
// in unitFrom, so such a unit is refused like one without plays.
std::string problemWith(const AdDetail& unit, const std::string& type) {
  if (unit.mAdPlat.empty()) return "平台名称不能为空字符";
  if (unit.mAdUnitType == AdType::Null) return "指定广告类型不正确： " + type;
  if (!device().HasAdType(unit.mAdPlat, unit.mAdUnitType))
    return "没有实现的广告： [" + unit.mAdPlat + ", " + nameOf(unit.mAdUnitType) + "]";
  if (unit.mAdUnitLimit <= 0) return unit.text() + "   ==>已经没有播放的次数了, 不添加到缓存池";
  return {};
}

// "network|app|key|unit|type|plays a day|value". None for what the game cannot show.
AdUnit unitFrom(const std::string& text, AdType pool) {
  // There is at least one field, because addPool passes no empty text. Fields after the seventh
  // are ignored.
  std::vector<std::string> fields = split(text, '|');
  LogHelper::logI("解析: {}", fields.front());  // not all of it: the key follows
  if (fields.size() < kFields) {
    LogHelper::logI("广告详情格式不正确: {}{}", fields.front(),
                    fields.size() > 1 ? fmt::format(", 分割长度小于[{}]", kFields) : "");
    return nullptr;
  }
  for (std::string& field : fields) field = std::string(trimmed(field));
  // Designated initialisers must follow the order of the members in AdDetail, hence the jumping
  // indices. "net|a|k|u|1|5|12.5" becomes a `Video` unit with 5 plays a day and a value of 12.5. A
  // type that is not a number becomes `Null`, which problemWith refuses.
  auto unit = std::make_shared<AdDetail>(AdDetail{
      .mAdPlat = fields[0],
      .mAdUnitECPM = toFloat(fields[6], 0),
      .mAdUnitLimit = toInt(fields[5], 0),
      .mAdUnitType = AdType(toInt(fields[4], int(AdType::Null))),
      .mAdAppID = fields[1],
      .mAdAppKey = fields[2],
      .mAdUnitID = fields[3],
      .mPoolType = pool});
  std::string problem = problemWith(*unit, fields[4]);
  if (problem.empty()) return unit;
  LogHelper::logI(problem);
  return nullptr;
}

void addPool(const Json& entry) {
  AdType pool = AdType(optInt(entry, "pool_type", int(AdType::Null)));
  if (pool == AdType::Null) return LogHelper::logI("广告类型下发错误[{}]", int(pool));
  if (!entry["ad_detail"].isList()) return LogHelper::logI("广告详情下发为空");

  // Each pool has its own settings, told apart by its number: pool 1 has "retryTimes_1". They are
  // written only after the checks above, so a refused entry leaves the stored ones as they were.
  std::string suffix = "_" + toText(int(pool));
  DataHelper::SetInt("retryTimes" + suffix, optInt(entry, "retryTimes", 3));
  DataHelper::SetInt("batchSize" + suffix, optInt(entry, "batchSize", 3));
  DataHelper::SetInt("readyCacheSize" + suffix, optInt(entry, "cacheSize", 3));

  PushDataManager::Units units;
  const Json::Items& details = entry["ad_detail"].items();
  for (std::size_t i = 0; i < details.size(); ++i)
    if (std::string text = details[i].text(); text.empty())
      LogHelper::logI("广告详情为空: {}", i);
    else if (AdUnit unit = unitFrom(text, pool))
      units.push_back(unit);
  // The pool is handed over even if all its units were refused.
  PushDataManager::addAdPoolDatas(pool, units, optString(entry, "pos_control", ""));
}

void parse(const Json& configuration) {
  for (const Json& rule : configuration["coverParam"].items())
    if (auto parsed = AdCoverParam::Parse(rule)) PushDataManager::addConvertItem(*parsed);
  DataHelper::SetInt("resetDelay", optInt(configuration, "resetDelay", 5));
  const Json::Items& pools = configuration["data"].items();
  // Without pools, nothing is sorted and the loaders are not started. The cover rules and the
  // delay have been taken by then.
  if (pools.empty()) return;
  for (const Json& pool : pools) addPool(pool);
  PushDataManager::sort();
  LoaderManager::startInit();
}

}  // namespace

void AdHelper::LoadADConfig() {
  // The fourth call sends no request and reports the failure. The counter stays at the limit, so
  // further calls do the same.
  if (*mAdReloadTimes == kMostRequests) {
    LogHelper::logI("广告配置重复请求3次， 不再重复请求");
    reportConfig("empty");
    return device().SendFirebaseLog("AdConfigFail", "");
  }
  ++*mAdReloadTimes;
  LogHelper::logI("开始加载广告配置");
  device().GetAdConfig(LateCallback<std::string>(onAnswer));
}

void AdHelper::ParseADConfig(const Json& configuration) {
  try {
    // An exception in one pool ends the parsing: the pools before it stay added, but the loaders
    // are not started.
    parse(configuration);
  } catch (const std::exception& error) {
    LogHelper::logE("解析广告配置报错: {}", error.what());
    reportConfig(std::string("e2:") + error.what());
  }
}
