// Dates as whole seconds since 1970, in local time, and as texts "07/03/2024 09:05:03", the day first.
#pragma once

#include "engine/base/Dates.h"

class DateUtil {
 public:
  static constexpr int SECS_TO_TICKS = 10'000'000;
  static const Date refDate;

  static Date ConvertToDateTime(int secs);
  static Date ConvertToDateTime(
      const std::string& date);                 // without a time, too; the first date for other texts
  static int ConvertToInt32(const Date& date);  // stops at the ends of the range
  static int ConvertToInt32(const std::string& date);
  static std::string ConvertToString(const Date& date);
  static std::string ConvertToString(int secs);
  static std::string ConvertToStringWithSeconds(const Date& date);
  static std::string ConvertToStringWithSeconds(int secs);
  static Date GetNextDateOfDayOfWeek(const Date& from, int dow);  // after `from`; Sunday is 0
};
