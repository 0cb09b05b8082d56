// Days of the device's calendar, for all that is counted by the day.
//
//   int free = PlayerUtils::GetInt(todaysKey("free"), 0);    // a count that begins at 0 every day
#pragma once

#include "engine/base/Dates.h"

// "2024-3-7". Without a separator 11 January and 1 November would be the same text.
std::string dayText(const Date& date, char separator = '-');
std::string todaysKey(const std::string& key);  // "2024-3-7 free"
