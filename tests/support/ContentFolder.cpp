/*
 * Registers a fresh folder as a source of resources and writes text files into it.
 */
#include "tests/support/ContentFolder.h"

#include <fstream>

#include "engine/storage/Resources.h"

ContentFolder::ContentFolder() {
  Resources::addFolder(path());
}

ContentFolder::~ContentFolder() {
  Resources::forgetFolders();
}

void ContentFolder::write(const std::string& path, const std::string& text) const {
  // An output stream makes no folders, so those in the path come first.
  std::filesystem::create_directories((this->path() / path).parent_path());
  std::ofstream(this->path() / path) << text;
}
