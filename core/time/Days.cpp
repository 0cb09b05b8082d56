#include "core/time/Days.h"

bool isSameDay(const Date& a, const Date& b) {
  return a.midnight() == b.midnight();
}

bool isToday(const Date& date) {
  return isSameDay(date, Date::now());
}

std::string dayText(const Date& date, char separator) {
  return fmt::format("{}{}{}{}{}", date.year(), separator, date.month(), separator, date.day());
}

std::string todaysKey(const std::string& key) {
  return dayText(Date::now()) + " " + key;
}
