// Numbers that the advertisements keep on this device, in a file of their own: what was played on a day, and how the pools
// are filled.
#pragma once

#include <string>

#include "services/ads/AdDetail.h"

struct DataHelper {
  static int GetInt(const std::string& key, int otherwise);
  static void SetInt(const std::string& key, int value);

  static void load();  // once; without it, the first number asks for it
  static void save();  // what the device has refused to store before
};

// The plays of the present day, by the clock of `WAdsAPI`.
namespace AdCounts {

int GetPushItemAlreadyPlayTimesToday(const AdDetail& unit);
void AddPushItemAlreadyPlayTimesToday(const AdDetail& unit);
bool isPushItemHasPlayTimeToday(const AdDetail& unit);

int GetAdPlayedTimesToDayAtPosition(int position);
void AddAdPlayedTimesToDayAtPosition(int position);

}  // namespace AdCounts
