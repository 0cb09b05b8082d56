// Turns dates into whole seconds since 1970, in local time, and into texts "07/03/2024 09:05:03", the day first.
#pragma once

#include "engine/base/Dates.h"

class DateUtil {
 public:
  static constexpr int SECS_TO_TICKS = 10'000'000;
  static const Date refDate;

  static Date ConvertToDateTime(int secs);
  // The text may lack the time. A text of another length gives the first day of the year 1.
  static Date ConvertToDateTime(const std::string& date);
  static int ConvertToInt32(const Date& date);  // the nearest possible number
  static int ConvertToInt32(const std::string& date);
  static std::string ConvertToString(const Date& date);
  static std::string ConvertToString(int secs);
  static std::string ConvertToStringWithSeconds(const Date& date);
  static std::string ConvertToStringWithSeconds(int secs);
  static Date GetNextDateOfDayOfWeek(const Date& from, int dow);  // after `from`; Sunday is 0
};
