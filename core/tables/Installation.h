// Moves downloaded files to where the game reads them: all of them or none, whenever the process ends.
#pragma once

#include "core/tables/ConfigType.h"
#include "engine/base/Record.h"

namespace Installation {

struct File {
  std::string name;
  ConfigType type = ConfigType::XML;
  static const Record description;
};

void install(const std::vector<File>& files);  // throws when the device refuses, and is then finished later
void finish();                                 // what was interrupted; before any table is read

}  // namespace Installation
