#include "engine/storage/FreshFolder.h"

#include <cstdlib>
#include <stdexcept>
#include <string>

FreshFolder::FreshFolder() {
  std::string name = std::filesystem::temp_directory_path() / "lantern-road-XXXXXX";
  if (!mkdtemp(name.data())) throw std::runtime_error("cannot make " + name);
  m_path = name;
}

FreshFolder::~FreshFolder() {
  std::error_code ignored;
  std::filesystem::remove_all(m_path, ignored);
}
