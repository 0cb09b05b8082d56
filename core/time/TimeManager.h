// The device's clock as texts, and lengths of time: "01:02:03".
#pragma once

#include <string>

enum class CurrentTime { Year, Month, Day, Hour, Minute, Second, Millisecond, Date, Time };

namespace TimeManager {

std::string getCurrentTime(CurrentTime ct);  // two digits each; the date as "24:07:03"
int getTodayOfYear();                        // from 1
std::string GetTime();                       // today's midnight
bool canRefreshList();                       // it has passed

// Hours, minutes and seconds, or without those before the first; 0 for more parts.
int ConvertToSceond(const std::string& time);
std::string ConvertToString(int seconds, int format);  // 1: "01:02:03", 2: hours and minutes, 3: the others
int getDifftime(const std::string& startTime, const std::string& endTime);

}  // namespace TimeManager

// Moments that a server gives as seconds since 1970, in a text. One that is no number throws.
namespace TimestapUtil {

std::string getTime(const std::string& time);  // "07月03日 09时05分"
std::string DateStringFromNow(const std::string& dt);

}  // namespace TimestapUtil
