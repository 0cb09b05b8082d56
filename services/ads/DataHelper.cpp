/*
 * Keeps named numbers, both settings and daily play counts, as texts in a map that is read from a
 * file at first use. A changed number is written at once, and a timer repeats writes that failed.
 * AdCounts puts the day into its keys, so a new day begins at 0 without a reset.
 */
#include "services/ads/DataHelper.h"

#include <map>
#include <optional>

#include "engine/base/Console.h"
#include "engine/base/Global.h"
#include "engine/base/Numbers.h"
#include "engine/storage/Files.h"
#include "engine/storage/Json.h"
#include "engine/storage/Preferences.h"
#include "services/ads/Handler.h"
#include "services/ads/WAdsAPI.h"

namespace {

constexpr const char *kCounterFile = "__sdk_ads.conf", *kLastDay = "ads__last_day";
constexpr int kSavesEvery = 30'000;  // ms

using Numbers = std::map<std::string, std::string>;
Global<std::optional<Numbers>> configMap;
Global<bool> isStored{true};  // all that `configMap` has is in the file

Numbers& getMap() {
  DataHelper::load();
  return **configMap;
}

std::string GetDayKey() {
  return WAdsAPI::Now().text("yyyy-MM-dd");
}

// Each run plans the next one. It costs little when nothing has changed, as `save` then returns
// immediately.
void saveAgain() {
  GHandler::WaitForMillSeconds(kSavesEvery, [] {
    DataHelper::save();
    saveAgain();
  });
}

// What was counted on another day is never asked for again.
void readNumbers(Numbers& numbers) {
  std::string lastDay = Preferences::getText(kLastDay), today = GetDayKey();
  bool isNewDay = !lastDay.empty() && lastDay != today;
  const Json stored = Json::parse(Files::read(kCounterFile).value_or(""));
  for (const auto& [key, value] : stored.members()) {
    // Only keys that contain the last day are dropped; settings such as "retryTimes_1" have no day
    // and stay. On the first run no last day is known, and everything is kept.
    if (isNewDay && key.find(lastDay) != key.npos)
      Console::information("skip: {}", key);
    else
      numbers[key] = value.text();
  }
  Preferences::setText(kLastDay, today);
}

std::string keyOf(const AdDetail& unit) {
  return GetDayKey() + "_pushitem_" + nameOf(unit.mAdUnitType) + "_" + unit.mAdAppID + "_" + unit.mAdUnitID;
}
std::string keyOf(int position) {
  return "position_" + toText(position) + "_" + GetDayKey();
}

}  // namespace

void DataHelper::load() {
  if (*configMap) return;
  // The filled optional marks the map as loaded, so later calls return early and only one timer
  // chain is started.
  configMap->emplace();
  readNumbers(**configMap);
  saveAgain();
}

void DataHelper::save() {
  if (*isStored) return;
  // The map exists here, because `isStored` turns false only in SetInt, after getMap has loaded
  // it. If the write throws, the flag stays false and the timer tries again.
  Json numbers = Json(Json::Members((*configMap)->begin(), (*configMap)->end()));
  try {
    Files::write(kCounterFile, numbers.toText());
    *isStored = true;
  } catch (const std::exception& error) {
    Console::warning("e: {}", error.what());
  }
}

int DataHelper::GetInt(const std::string& key, int otherwise) {
  const Numbers& numbers = getMap();
  auto found = numbers.find(key);
  // `otherwise` is for a missing key only; a stored text that is no number gives 0.
  return found == numbers.end() ? otherwise : toInt(found->second, 0);
}

void DataHelper::SetInt(const std::string& key, int value) {
  std::string text = toText(value);
  std::string& stored = getMap()[key];
  // An unchanged number causes no write. A new key starts with an empty text, which differs from
  // any number, so even a first 0 is stored.
  if (std::exchange(stored, text) == text) return;
  *isStored = false;
  save();
}

int AdCounts::GetPushItemAlreadyPlayTimesToday(const AdDetail& unit) {
  return DataHelper::GetInt(keyOf(unit), 0);
}
void AdCounts::AddPushItemAlreadyPlayTimesToday(const AdDetail& unit) {
  DataHelper::SetInt(keyOf(unit), GetPushItemAlreadyPlayTimesToday(unit) + 1);
}
bool AdCounts::isPushItemHasPlayTimeToday(const AdDetail& unit) {
  // With a limit of 5, the unit may play while the count is 0 to 4.
  return GetPushItemAlreadyPlayTimesToday(unit) < unit.mAdUnitLimit;
}

int AdCounts::GetAdPlayedTimesToDayAtPosition(int position) {
  return DataHelper::GetInt(keyOf(position), 0);
}
void AdCounts::AddAdPlayedTimesToDayAtPosition(int position) {
  DataHelper::SetInt(keyOf(position), GetAdPlayedTimesToDayAtPosition(position) + 1);
}
