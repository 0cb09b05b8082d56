#include "tests/support/DataFolder.h"

#include <cstdlib>

#include "engine/storage/Files.h"

namespace {
std::filesystem::path outer;  // that of the whole program, so that no test touches a real player's files
}

DataFolder::DataFolder() {
  std::string name = std::filesystem::temp_directory_path() / "player-XXXXXX";
  m_path = mkdtemp(name.data());
  Files::useFolder(m_path);
  if (outer.empty()) outer = m_path;
}

DataFolder::~DataFolder() {
  std::filesystem::remove_all(m_path);
  if (m_path != outer) Files::useFolder(outer);
}
