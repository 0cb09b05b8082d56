// The player's folder, locked for this game. When another running game has locked it, or the device does not let this
// game write there, this game works on a copy. The end of this object deletes the copy.
#pragma once

#include <filesystem>
#include <optional>
#include <string>

#include "engine/storage/FreshFolder.h"

class PlayerFolder {
 public:
  explicit PlayerFolder(const std::filesystem::path& wanted);  // creates it if necessary
  ~PlayerFolder();
  PlayerFolder(const PlayerFolder&) = delete;
  PlayerFolder& operator=(const PlayerFolder&) = delete;

  const std::filesystem::path& path() const { return m_path; }
  bool isKept() const { return m_isKept; }

 private:
  std::string lock();  // answers why that is impossible, or an empty text
  void useCopy();

  std::filesystem::path m_path;
  bool m_isKept = true;
  int m_opened = -1;  // holds the lock; the system releases it even after a crash
  std::optional<FreshFolder> m_copy;
};
