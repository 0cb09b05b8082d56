// What `./run --help` lists.
#pragma once

#include <filesystem>
#include <optional>
#include <string>

#include "engine/Engine.h"

struct CommandLine {
  EngineOptions engine;
  std::optional<std::filesystem::path> script;  // plays instead of the player
  std::filesystem::path pictures;               // where it leaves them
  bool wantsHelp = false;

  static CommandLine read(int count, char** words);  // throws what it does not understand
  static std::string help();
};
