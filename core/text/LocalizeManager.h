// Gives the texts that differ between the channels on which the game is sold. They stand in the table "localize".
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

constexpr const char* DefaultChannel = "9999999";  // has the texts that the running channel lacks

// The first call reads the table.
std::string GetString(const std::string& key, const std::string& defaultVal);

// For authors: write a first table, and a header "Res.h" with all keys into that folder.
void CreateDefault();
void CreateResCls(const std::string& clsPath);

}  // namespace LocalizeManager
