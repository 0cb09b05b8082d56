// Days of the device's calendar, for what may be done once a day.
//
//   if (!isToday(m_lastClaim)) claim();                      // m_lastClaim: a Saved<Date>
//   int free = PlayerUtils::GetInt(todaysKey("free"), 0);    // a count that begins anew at midnight
#pragma once

#include "engine/base/Dates.h"

bool isSameDay(const Date& a, const Date& b);
bool isToday(const Date& date);

// Year, month and day, without leading zeros but never without a separator: 11 January is not 1 November.
std::string dayText(const Date& date, char separator = '-');
std::string todaysKey(const std::string& key);  // "2024-3-7 free"
