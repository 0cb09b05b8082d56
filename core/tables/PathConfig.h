// The paths of tables and of other files that updates replace: in the package, among the installed updates, and among
// the downloads that wait for their installation.
//
//   Files::read(PathConfig::getFilePath(ConfigType::XML, "items"));   // .../XML/items.xml
//
// File names come from tables, servers and update lists. A name that could leave its folder throws.
#pragma once

#include <string>

#include "core/tables/ConfigType.h"

namespace PathConfig {

std::string PATH_DIR_LOCAL();   // the package, never written to
std::string PATH_DIR_EXTERN();  // installed updates
std::string PATH_DIR_TEMP();    // downloads

std::string getDirPath(ConfigType type);
std::string getTmpDirPath(ConfigType type);
std::string getFilePath(ConfigType type, const std::string& fileName, bool external = true);
std::string getTmpFilePath(ConfigType type, const std::string& fileName);

}  // namespace PathConfig
