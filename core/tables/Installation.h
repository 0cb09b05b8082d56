// Changes the files that an update consists of. Whenever the process ends, either all of them have changed or none.
#pragma once

#include "core/tables/ConfigType.h"
#include "engine/base/Record.h"

namespace Installation {

struct File {
  std::string name;
  ConfigType type = ConfigType::XML;
  bool isLeaving = false;  // removes the installed file, in place of installing the downloaded one
  static const Record description;
};

// Throws when the device refuses. The next call goes on from there.
void install(const std::vector<File>& files);
// Completes an interrupted installation, before any table is read.
void finish();

}  // namespace Installation
