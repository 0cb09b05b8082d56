// A player's folder that lives as long as a test.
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
