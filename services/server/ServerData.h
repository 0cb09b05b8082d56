// What the publisher's server sets for this release of the game, such as which offers are shown.
//
//   if (GameHelper::GetIntParam("showPackage", 1) == 1) showPackages();
#pragma once

#include <map>
#include <string>

#include "engine/base/Global.h"

struct ServerData {
  static inline Global<std::map<std::string, std::string>> Dynamicparams;  // filled from the server's answer
};

namespace GameHelper {

// The default when the server did not set the parameter, or when it is no number.
int GetIntParam(const std::string& key, int deaultVal);
inline int GetIntParamNet(const std::string& key, int deaultVal) {
  return GetIntParam(key, deaultVal);
}
std::string GetStringParamNet(const std::string& key, const std::string& defaultVal);

}  // namespace GameHelper
