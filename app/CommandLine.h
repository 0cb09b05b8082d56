// The options of the program. `./run --help` lists them.
#pragma once

#include <filesystem>
#include <optional>
#include <string>

#include "engine/Engine.h"

struct CommandLine {
  EngineOptions engine;
  std::optional<std::filesystem::path> script;  // this play script plays instead of the player
  std::filesystem::path pictures;               // the folder for the pictures that the script takes
  bool wantsHelp = false;

  static CommandLine read(int count, char** words);  // throws for a word that it does not know
  static std::string help();
};
