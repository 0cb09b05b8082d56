/*
 * Converts between dates, whole seconds counted from `refDate`, and texts. Each overload for
 * seconds or texts first makes a `Date` and passes it on, so the real work stands in one place for
 * each direction. The patterns for writing have the same lengths and positions that the reading
 * expects, so they must change together.
 */
#include "core/time/DateUtil.h"

#include "engine/base/Numbers.h"

const Date DateUtil::refDate(1970, 1, 1);

Date DateUtil::ConvertToDateTime(int secs) {
  return refDate.plusSeconds(secs);
}

Date DateUtil::ConvertToDateTime(const std::string& date) {
  constexpr std::size_t kDay = 10, kDayAndTime = 19;
  // The length alone tells the form: 10 characters for "07/03/2024", 19 with " 09:05:03".
  if (date.size() != kDay && date.size() != kDayAndTime) return Date();
  auto number = [&](std::size_t from, std::size_t digits) {
    return parseInt(std::string_view(date).substr(from, digits)).value_or(-1);
  };
  // The digits are taken by position; the separators between them are not looked at.
  int day = number(0, 2), month = number(3, 2), year = number(6, 4);
  if (date.size() == kDay) return Date(year, month, day);
  return Date(year, month, day, number(11, 2), number(14, 2), number(17, 2));
}

int DateUtil::ConvertToInt32(const Date& date) {
  return truncated(date.secondsSince(refDate));
}
int DateUtil::ConvertToInt32(const std::string& date) {
  return ConvertToInt32(ConvertToDateTime(date));
}

std::string DateUtil::ConvertToString(const Date& date) {
  return date.text("dd/MM/yyyy");
}
std::string DateUtil::ConvertToString(int secs) {
  return ConvertToString(ConvertToDateTime(secs));
}
std::string DateUtil::ConvertToStringWithSeconds(const Date& date) {
  return date.text("dd/MM/yyyy HH:mm:ss");
}
std::string DateUtil::ConvertToStringWithSeconds(int secs) {
  return ConvertToStringWithSeconds(ConvertToDateTime(secs));
}

Date DateUtil::GetNextDateOfDayOfWeek(const Date& from, int dow) {
  // Adding 7 keeps the remainder from being negative: from Friday (5) to Monday (1) it is 3 days.
  // The same weekday gives 0, which becomes a full week.
  int days = (dow - from.weekday() + 7) % 7;
  return from.plusDays(days ? days : 7);
}
