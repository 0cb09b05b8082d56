/*
 * Stores counts under a key made for the day and moments under the key itself, both through
 * PlayerUtils.
 */
#include "core/saved/DayValues.h"

#include "core/saved/PlayerUtils.h"
#include "core/time/Days.h"

namespace {

constexpr const char* kFormat = "yyyy-M-d H:m:s";

}  // namespace

void GameHelper::saveCountToday(const std::string& key, int count) {
  PlayerUtils::Save(todaysKey(key), count);
}

int GameHelper::getCountToday(const std::string& key, int count) {
  return PlayerUtils::GetInt(todaysKey(key), count);
}

void GameHelper::saveTimeByKey(const std::string& key, const Date& time) {
  PlayerUtils::Save(key, time.text(kFormat));
}

Date GameHelper::getTimeByKey(const std::string& key, const Date& time) {
  if (auto saved = Date::parse(PlayerUtils::GetString(key, ""))) return *saved;
  saveTimeByKey(key, time);
  // Goes through the text, so that the first call returns the same whole seconds that later calls
  // read back.
  return *Date::parse(time.text(kFormat));
}
