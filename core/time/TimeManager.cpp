/*
 * Formats the present time and lengths of time, and tells how long ago a moment was. Lengths go
 * from text to seconds and back by steps of 60. Texts with numbers pass through `numberIn`, so one
 * that cannot be read ends in an exception and not in a wrong time.
 */
#include "core/time/TimeManager.h"

#include "engine/base/Console.h"
#include "engine/base/Dates.h"
#include "engine/base/Numbers.h"
#include "engine/base/Utf8.h"

namespace {

std::int64_t numberIn(const std::string& text) {
  if (auto number = parseLong(text)) return *number;
  throw std::invalid_argument("\"" + text + "\" is no time");
}

}  // namespace

std::string TimeManager::getCurrentTime(CurrentTime ct) {
  // The order must be that of `CurrentTime`, whose value is the index. A value beyond the list
  // gives an empty text.
  static constexpr const char* kPatterns[] = {
      "yy", "MM", "dd", "HH", "mm", "ss", "ff", "yy:MM:dd", "HH:mm:ss"};
  auto index = static_cast<std::size_t>(ct);
  return index < std::size(kPatterns) ? Date::now().text(kPatterns[index]) : "";
}

int TimeManager::getTodayOfYear() {
  return Date::now().dayOfYear();
}

std::string TimeManager::GetTime() {
  return Date::now().midnight().text();
}

bool TimeManager::canRefreshList() {
  return Date::now() > Date::now().midnight();
}

int TimeManager::ConvertToSceond(const std::string& time) {
  std::vector<std::string> parts = split(time, ':');
  if (parts.size() > 3) return 0;
  std::int64_t seconds = 0;
  // Each step lifts what came before by a factor of 60: "01:02:03" goes 1, 62, 3723. So the last
  // part is the seconds, however many parts there are.
  for (const std::string& part : parts) seconds = seconds * 60 + numberIn(part);
  return static_cast<int>(seconds);
}

std::string TimeManager::ConvertToString(int seconds, int format) {
  // The hours are not cut at a day: 90000 seconds give "25:00:00". Format 3 drops them, so 3723
  // gives "02:03".
  int h = seconds / 3600, m = seconds % 3600 / 60, s = seconds % 60;
  switch (format) {
    case 1:
      return fmt::format("{:02}:{:02}:{:02}", h, m, s);
    case 2:
      return fmt::format("{:02}:{:02}", h, m);
    case 3:
      return fmt::format("{:02}:{:02}", m, s);
    default:
      return "";
  }
}

int TimeManager::getDifftime(const std::string& startTime, const std::string& endTime) {
  // The order of the two times does not matter.
  return std::abs(ConvertToSceond(startTime) - ConvertToSceond(endTime));
}

std::string TimestapUtil::getTime(const std::string& time) {
  Date moment = Date::fromUnixTime(numberIn(time));
  Console::information("{}", moment.text());
  return moment.text("MM月dd日 HH时mm分");
}

std::string TimestapUtil::DateStringFromNow(const std::string& dt) {
  constexpr double kMinute = 60, kHour = 60 * kMinute, kDay = 24 * kHour;
  double ago = Date::now().secondsSince(Date::fromUnixTime(numberIn(dt)));
  // The longest spans come first, since the first match wins: 45 days pass the test for 30 and
  // never reach the one for 14. A span must be exceeded, so exactly one day still reads "24小时前".
  if (ago > 90 * kDay) return "3个月前";
  if (ago > 60 * kDay) return "2个月前";
  if (ago > 30 * kDay) return "1个月前";
  if (ago > 14 * kDay) return "2周前";
  if (ago > 7 * kDay) return "1周前";
  if (ago > kDay) return fmt::format("{}天前", int(ago / kDay));
  if (ago > kHour) return fmt::format("{}小时前", int(ago / kHour));
  if (ago > kMinute) return fmt::format("{}分钟前", int(ago / kMinute));
  // A moment less than a second ago, or still to come, counts as one second.
  return fmt::format("{}秒前", std::max(1, int(ago)));
}
