// For authors: writes a first table of equal rows, to be filled by hand.
#pragma once

#include "core/tables/FileUtil.h"

namespace GameHelper {

template <class T>
void writeFile(const T& c, const std::string& path, int count) {
  FileUtil::writeConfigToPath(path, std::vector<T>(count, c), false);
}

}  // namespace GameHelper
