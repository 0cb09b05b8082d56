#include "services/server/ServerData.h"

#include "engine/base/Numbers.h"

std::string GameHelper::GetStringParamNet(const std::string& key, const std::string& defaultVal) {
  auto found = ServerData::Dynamicparams->find(key);
  return found == ServerData::Dynamicparams->end() ? defaultVal : found->second;
}

int GameHelper::GetIntParam(const std::string& key, int deaultVal) {
  return toInt(GetStringParamNet(key, ""), deaultVal);
}
