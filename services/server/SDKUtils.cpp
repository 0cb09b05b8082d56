/*
 * Reads single members of a JSON object with a default, and logs when a number that was asked for
 * is of the wrong kind.
 */
#include "services/server/SDKUtils.h"

#include <cmath>

#include "core/log/Log.h"

namespace {

void reportKind(const std::string& key, const char* kind) {
  Log::d("从字典中获取" + key + "键值(" + kind + ")失败");
}

}  // namespace

int SDKUtils::GetVal(const Json& data, const std::string& key, int defaultVal) {
  const Json& value = data[key];
  // A value that is no integer gives back whichever default it gets, so 0 and 1 come out
  // different; 7 gives 7 both times. A null value stays silent.
  if (!value.isNull() && value.integer(0) != value.integer(1)) reportKind(key, "int");
  return value.integer(defaultVal);
}

float SDKUtils::GetVal(const Json& data, const std::string& key, float defaultVal) {
  const Json& value = data[key];
  if (!value.isNull() && std::isnan(value.number(NAN))) reportKind(key, "float");
  return float(value.number(defaultVal));
}

std::string SDKUtils::GetVal(const Json& data, const std::string& key, const std::string& defaultVal) {
  return data[key].text(defaultVal);
}

void SDKUtils::Print(const Json& data) {
  for (const auto& [key, value] : data.members()) Log::d(key + " => " + value.text());
}
