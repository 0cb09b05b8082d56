/*
 * Looks parameters up in Dynamicparams, where all are text; the number readers parse what
 * GetStringParam finds, and the bool reader builds on the integer one.
 */
#include "services/server/ServerData.h"

#include "engine/base/Numbers.h"

bool ServerData::GetBoolParam(std::string_view key, bool defaultVal) {
  // The default becomes 1 or 0, so "0" is false, "2" is true and "yes" gives the default.
  return GetIntParam(key, defaultVal) >= 1;
}
int ServerData::GetIntParam(std::string_view key, int defaultVal) {
  return toInt(GetStringParam(key, ""), defaultVal);
}
float ServerData::GetFloatParam(std::string_view key, float defaultVal) {
  return toFloat(GetStringParam(key, ""), defaultVal);
}
std::string ServerData::GetStringParam(std::string_view key, std::string_view defaultVal) {
  auto found = Dynamicparams->find(key);
  return found == Dynamicparams->end() ? std::string(defaultVal) : found->second;
}
