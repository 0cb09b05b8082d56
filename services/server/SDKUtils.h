// Reads members of JSON objects with a line in the log when one is of the wrong kind. `Json` itself reads them without.
#pragma once

#include "engine/storage/Json.h"

struct SDKUtils {
  static int GetVal(const Json& data, const std::string& key, int defaultVal);
  static float GetVal(const Json& data, const std::string& key, float defaultVal);
  static std::string GetVal(const Json& data, const std::string& key, const std::string& defaultVal);
  static void Print(const Json& data);  // a line for each member
};
