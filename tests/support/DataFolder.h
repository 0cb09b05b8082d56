// A new folder for the player's files. It is removed when the test ends.
#pragma once

#include "engine/storage/FreshFolder.h"

class DataFolder {
 public:
  DataFolder();
  ~DataFolder();
  const std::filesystem::path& path() const { return m_folder.path(); }

 private:
  FreshFolder m_folder;
};
