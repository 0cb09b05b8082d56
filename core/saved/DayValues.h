// Saved counts that begin anew every day, and saved moments. For keys that are known when the program is written there is
// `Saved`.
//
//   int free = GameHelper::getCountToday("UIActivity_introduction_freeCount", 1);
//   GameHelper::saveCountToday("UIActivity_introduction_freeCount", free - 1);
#pragma once

#include <string>

#include "engine/base/Dates.h"

namespace GameHelper {

void saveCountToday(const std::string& key, int count);
int getCountToday(const std::string& key, int count);  // `count` when nothing was saved today

void saveTimeByKey(const std::string& key, const Date& time);
Date getTimeByKey(const std::string& key, const Date& time);  // saves `time` when there is none yet

}  // namespace GameHelper
