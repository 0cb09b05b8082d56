#include "tests/support/ContentFolder.h"

#include <cstdlib>
#include <fstream>

#include "engine/storage/Resources.h"

ContentFolder::ContentFolder() {
  std::string name = std::filesystem::temp_directory_path() / "content-XXXXXX";
  m_path = mkdtemp(name.data());
  Resources::addFolder(m_path);
}

ContentFolder::~ContentFolder() {
  Resources::forgetFolders();
  std::filesystem::remove_all(m_path);
}

void ContentFolder::write(const std::string& path, const std::string& text) const {
  std::filesystem::create_directories((m_path / path).parent_path());
  std::ofstream(m_path / path) << text;
}
