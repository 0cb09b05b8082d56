// Where tables and other replaceable files lie: in the package, as installed updates, and as downloads that
// wait for their installation.
//
//   Files::read(PathConfig::getFilePath(ConfigType::XML, "items"));   // .../XML/items.xml
//
// File names come from tables, servers and update lists: all but plain ones throw.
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
