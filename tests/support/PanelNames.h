// All panels that can be opened by their names.
#pragma once

#include <filesystem>
#include <set>

#include "engine/storage/Resources.h"

inline std::set<std::string> panelNames() {
  std::set<std::string> names;
  for (const auto& file : std::filesystem::directory_iterator(Resources::ownFolder() / "UI"))
    if (file.path().extension() == ".xml") names.insert(file.path().stem().string());
  for (const char* other : {"UIRoot", "LoadingGame"}) names.erase(other);  // the latter starts the game
  return names;
}
