#include "tests/support/DataFolder.h"

#include "engine/storage/Files.h"

namespace {

// The folder of the whole test program, so that no test changes the files of a real player.
std::filesystem::path outer;

}  // namespace

DataFolder::DataFolder() {
  Files::useFolder(path());
  if (outer.empty()) outer = path();
}

DataFolder::~DataFolder() {
  if (path() != outer) Files::useFolder(outer);
}
