/*
 * Converts between a count of 100 ns ticks and the parts of a calendar date, and reads and writes
 * dates as text. The ticks are all that a date stores, and each part is worked out from them anew,
 * by way of the whole days and the second of the day. The constructor with parts and `parse` both
 * go through `dateOf`, which refuses impossible dates: the one then throws, the other answers
 * none.
 */
#include "engine/base/Dates.h"

#include <chrono>
#include <ctime>

#include "engine/base/Clock.h"
#include "engine/base/Numbers.h"

using namespace std::chrono;

namespace {

constexpr std::int64_t kTicksPerDay = 86400 * Clock::kTicksPerSecond;
constexpr sys_days kFirstDay = year(1) / 1 / 1;
constexpr std::int64_t kFraction = Clock::kTicksPerSecond;  // seven digits

// Rounds down where plain division rounds towards zero, so a tick before the first day belongs to
// the day before: -1 by 10 gives -1, not 0. The divisor must be positive.
std::int64_t floorDivided(std::int64_t value, std::int64_t by) {
  return value / by - (value % by < 0);
}

sys_days dayOf(std::int64_t ticks) {
  return kFirstDay + days(floorDivided(ticks, kTicksPerDay));
}

// Stays within 0 to 86399 for negative ticks too, because both divisions round down.
std::int64_t secondOfDay(std::int64_t ticks) {
  return floorDivided(ticks, Clock::kTicksPerSecond) - floorDivided(ticks, kTicksPerDay) * 86400;
}

// The year is checked as the plain number, because the calendar type holds only a small range.
// `ok` knows the length of the months, so February 29 passes in 2024 and fails in 2023.
std::optional<Date> dateOf(int y, int m, int d, int hour, int minute, int second) {
  year_month_day date{year(y), month(m), day(d)};
  bool isTime = hour >= 0 && hour < 24 && minute >= 0 && minute < 60 && second >= 0 && second < 60;
  if (y < 1 || y > 9999 || m < 1 || d < 1 || !date.ok() || !isTime) return std::nullopt;
  std::int64_t seconds = (sys_days(date) - kFirstDay).count() * 86400 + hour * 3600 + minute * 60 + second;
  return Date(seconds * Clock::kTicksPerSecond);
}

std::string digits(int value, std::size_t atLeast) {
  return fmt::format("{:0{}}", value, atLeast);
}

// Cuts the digits off and does not round, so the text never runs ahead into the next second. The
// zeros in front matter: 50,000 ticks are 0.005 seconds, "0050000", and three digits of it are
// "005". A count above seven still gives seven.
std::string fraction(std::int64_t ticks, std::size_t count) {
  std::int64_t rest = ticks - floorDivided(ticks, kFraction) * kFraction;
  return fmt::format("{:07}", rest).substr(0, count);
}

// The text for `count` equal letters of a pattern.
std::string part(const Date& date, char letter, std::size_t count) {
  switch (letter) {
    case 'y':
      // One or two letters give the year within its century, so 2024 is "24"; three or more give
      // it in full.
      return count > 2 ? digits(date.year(), count) : digits(date.year() % 100, count);
    case 'M':
      return digits(date.month(), count);
    case 'd':
      return digits(date.day(), count);
    case 'H':
      return digits(date.hour(), count);
    case 'h':
      // Hours 0 and 12 both give 12, and 13 gives 1: (13 + 11) % 12 + 1.
      return digits((date.hour() + 11) % 12 + 1, count);
    case 'm':
      return digits(date.minute(), count);
    case 's':
      return digits(date.second(), count);
    case 'f':
      return fraction(date.ticks(), count);
    default:
      return std::string(count, letter);
  }
}

// Reads "1/2/3". None when there are fewer than `atLeast` numbers, or anything else between them.
std::optional<std::array<int, 3>> threeNumbers(std::string_view text, char separator, int atLeast) {
  // Numbers that the text leaves out stay 0, so "9:05" has the second 0.
  std::array<int, 3> numbers{};
  for (int i = 0; i < 3; ++i) {
    std::size_t end = text.find(separator);
    auto number = parseInt(text.substr(0, end));
    if (!number) return std::nullopt;
    numbers[i] = *number;
    if (end == text.npos) return i + 1 >= atLeast ? std::optional(numbers) : std::nullopt;
    text.remove_prefix(end + 1);
  }
  // Reached only when a separator follows the third number, as in "1/2/3/4".
  return std::nullopt;
}

}  // namespace

Date::Date(int year, int month, int day, int hour, int minute, int second) {
  auto date = dateOf(year, month, day, hour, minute, second);
  if (!date)
    throw std::out_of_range(
        fmt::format("there is no date {}-{}-{} {}:{}:{}", year, month, day, hour, minute, second));
  *this = *date;
}

Date Date::now() {
  return Date(Clock::wallTicks());
}

Date Date::fromUnixTime(std::int64_t seconds) {
  constexpr std::int64_t kFirst = -62'135'596'800, kLast = 253'402'300'799;  // the years 1 to 9999
  // This comes before all arithmetic, so a count in milliseconds throws and does not become a far
  // year.
  if (seconds < kFirst || seconds > kLast)
    throw std::out_of_range(fmt::format("{} is no time in seconds since 1970", seconds));
  std::time_t moment = seconds;
  std::tm local{};
  localtime_r(&moment, &local);
  // The offset is the one in force at that moment, so a time in summer and one in winter may get
  // different offsets.
  return Date(1970, 1, 1).plusSeconds(double(seconds) + double(local.tm_gmtoff));
}

int Date::year() const {
  return int(year_month_day(dayOf(m_ticks)).year());
}
int Date::month() const {
  return int(unsigned(year_month_day(dayOf(m_ticks)).month()));
}
int Date::day() const {
  return int(unsigned(year_month_day(dayOf(m_ticks)).day()));
}
int Date::hour() const {
  return int(secondOfDay(m_ticks) / 3600);
}
int Date::minute() const {
  return int(secondOfDay(m_ticks) / 60 % 60);
}
int Date::second() const {
  return int(secondOfDay(m_ticks) % 60);
}
int Date::weekday() const {
  return int(std::chrono::weekday(dayOf(m_ticks)).c_encoding());
}
int Date::dayOfYear() const {
  // The distance to January 1 of the same year is 0 on that day itself, hence the 1.
  return int((dayOf(m_ticks) - sys_days(std::chrono::year(year()) / 1 / 1)).count()) + 1;
}

Date Date::midnight() const {
  return Date(floorDivided(m_ticks, kTicksPerDay) * kTicksPerDay);
}
Date Date::plusDays(int days) const {
  // `kTicksPerDay` has 64 bits, and so has the product; in an `int` it would overflow within the
  // first day.
  return Date(m_ticks + days * kTicksPerDay);
}
Date Date::plusSeconds(double seconds) const {
  // Rounds to the nearest tick, since a fraction such as 0.1 is not exact in binary.
  return Date(m_ticks + std::llround(seconds * Clock::kTicksPerSecond));
}
double Date::secondsSince(Date earlier) const {
  return double(m_ticks - earlier.m_ticks) / Clock::kTicksPerSecond;
}

std::string Date::text(std::string_view pattern) const {
  std::string text;
  while (!pattern.empty()) {
    // Takes a run of equal letters at a time, "yyyy" and then "-". When the run reaches the end
    // the search finds nothing, and the size of the rest stands in.
    std::size_t count = std::min(pattern.find_first_not_of(pattern[0]), pattern.size());
    text += part(*this, pattern[0], count);
    pattern.remove_prefix(count);
  }
  return text;
}

std::optional<Date> Date::parse(std::string_view text) {
  text = trimmed(text);
  std::size_t end = std::min(text.find(' '), text.size());
  std::string_view day = text.substr(0, end), time = trimmed(text.substr(end));
  // A "-" in the day decides the order of the numbers: year, month, day with it, and month, day,
  // year without.
  bool isYearFirst = day.find('-') != day.npos;
  auto date = threeNumbers(day, isYearFirst ? '-' : '/', 3);
  // A date without a time means midnight; a time needs at least hour and minute.
  auto clock = time.empty() ? std::array<int, 3>{} : threeNumbers(time, ':', 2);
  if (!date || !clock) return std::nullopt;
  auto [a, b, c] = *date;
  auto [hour, minute, second] = *clock;
  return isYearFirst ? dateOf(a, b, c, hour, minute, second) : dateOf(c, a, b, hour, minute, second);
}
