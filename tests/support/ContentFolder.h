// Content files that live as long as a test.
#pragma once

#include <filesystem>
#include <string>

class ContentFolder {
 public:
  ContentFolder();
  ~ContentFolder();
  void write(const std::string& path, const std::string& text) const;  // with extension
  const std::filesystem::path& path() const { return m_path; }

 private:
  std::filesystem::path m_path;
};
