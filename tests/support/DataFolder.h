// A player's folder that lives as long as a test.
#pragma once

#include <filesystem>

class DataFolder {
 public:
  DataFolder();
  ~DataFolder();
  const std::filesystem::path& path() const { return m_path; }

 private:
  std::filesystem::path m_path;
};
