// The folder in which this game keeps the player's files. Only one game at a time can keep them there. A second one,
// or one whose device lets it write nothing, plays with a copy that ends with this object.
#pragma once

#include <filesystem>
#include <optional>
#include <string>

#include "engine/storage/FreshFolder.h"

class PlayerFolder {
 public:
  explicit PlayerFolder(const std::filesystem::path& wanted);  // made when missing
  ~PlayerFolder();
  PlayerFolder(const PlayerFolder&) = delete;
  PlayerFolder& operator=(const PlayerFolder&) = delete;

  const std::filesystem::path& path() const { return m_path; }
  bool isKept() const { return m_isKept; }

 private:
  std::string claim();  // answers why it cannot be had, or nothing
  void useCopy();

  std::filesystem::path m_path;
  bool m_isKept = true;
  int m_lock = -1;  // the open folder; the system unlocks it whenever the process ends
  std::optional<FreshFolder> m_copy;
};
