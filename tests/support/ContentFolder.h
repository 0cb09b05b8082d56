// A folder for content files that a test writes. It is removed when the test ends.
#pragma once

#include <string>

#include "engine/storage/FreshFolder.h"

class ContentFolder {
 public:
  ContentFolder();
  ~ContentFolder();
  void write(const std::string& path, const std::string& text) const;  // with extension
  const std::filesystem::path& path() const { return m_folder.path(); }

 private:
  FreshFolder m_folder;
};
