// A new, empty folder for temporary files. The end of this object deletes it with all its files. If the program is killed before, the
// next folder of this kind does so.
#pragma once

#include <filesystem>

class FreshFolder {
 public:
  FreshFolder();
  ~FreshFolder();
  FreshFolder(const FreshFolder&) = delete;
  FreshFolder& operator=(const FreshFolder&) = delete;
  const std::filesystem::path& path() const { return m_path; }

 private:
  std::filesystem::path m_path;
  int m_lock = -1;  // on the folder around it
};
