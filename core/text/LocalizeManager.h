// Texts that differ between the channels on which the game is sold, from the table "localize".
//
//   label.text = LocalizeManager::GetString("service_phone", "400-000-0000");
#pragma once

#include <string>

#include "engine/base/Record.h"

struct LocalizeItem {
  std::string key, value;
  static const Record description;
};

struct Localize {
  std::string channel;
  std::vector<LocalizeItem> items;
  static const Record description;
};

namespace LocalizeManager {

constexpr const char* DefaultChannel = "9999999";  // for what the running channel leaves out

std::string GetString(const std::string& key, const std::string& defaultVal);  // the table is read once

// For authors: a first table, and a header "Res" in that folder that names all keys.
void CreateDefault();
void CreateResCls(const std::string& clsPath);

}  // namespace LocalizeManager
