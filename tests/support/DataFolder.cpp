#include "tests/support/DataFolder.h"

#include "engine/storage/Files.h"

namespace {
std::filesystem::path outer;  // that of the whole program, so that no test touches a real player's files
}

DataFolder::DataFolder() {
  Files::useFolder(path());
  if (outer.empty()) outer = path();
}

DataFolder::~DataFolder() {
  if (path() != outer) Files::useFolder(outer);
}
