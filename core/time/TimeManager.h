// Turns the device's time, and lengths of time, into texts: "01:02:03".
#pragma once

#include <string>

enum class CurrentTime { Year, Month, Day, Hour, Minute, Second, Millisecond, Date, Time };

namespace TimeManager {

std::string getCurrentTime(CurrentTime ct);  // two digits; the whole date is "24:07:03"
int getTodayOfYear();                        // from 1
std::string GetTime();                       // the midnight at which today began
bool canRefreshList();                       // that midnight has passed

// Reads "01:02:03", "02:03" or "03". A text with more parts gives 0.
int ConvertToSceond(const std::string& time);
std::string ConvertToString(int seconds, int format);  // format 1: "01:02:03", 2: "01:02", 3: "02:03"
int getDifftime(const std::string& startTime, const std::string& endTime);

}  // namespace TimeManager

// Turns a moment that a server gives, in seconds since 1970, into a text. Throws when that is no number, or when it
// counts milliseconds.
namespace TimestapUtil {

std::string getTime(const std::string& time);  // "07月03日 09时05分"
std::string DateStringFromNow(const std::string& dt);

}  // namespace TimestapUtil
