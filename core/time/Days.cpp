/*
 * Writes dates without leading zeros and puts today's before a key, so each day has its own.
 */
#include "core/time/Days.h"

std::string dayText(const Date& date, char separator) {
  return fmt::format("{}{}{}{}{}", date.year(), separator, date.month(), separator, date.day());
}

std::string todaysKey(const std::string& key) {
  return dayText(Date::now()) + " " + key;
}
