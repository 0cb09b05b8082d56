/*
 * Claims the player's folder with a lock on the directory itself, so no lock file is needed. The
 * constructor turns to a copy as soon as lock answers with a problem, and path then leads to that
 * copy.
 */
#include "engine/storage/PlayerFolder.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <system_error>

#include "engine/base/Console.h"

namespace fs = std::filesystem;

PlayerFolder::PlayerFolder(const fs::path& wanted) : m_path(wanted) {
  std::string problem = lock();
  if (problem.empty()) return;
  m_isKept = false;
  std::string place = m_path.empty() ? "" : fmt::format(" in \"{}\"", m_path.string());
  Console::error("this game saves nothing{}: {}", place, problem);
  useCopy();
}

PlayerFolder::~PlayerFolder() {
  // Closing the descriptor also gives up the lock.
  if (m_opened >= 0) close(m_opened);
}

std::string PlayerFolder::lock() {
  if (m_path.empty()) return "the system has no folder for it";
  std::error_code error;
  m_path = fs::absolute(m_path, error);
  if (!error) fs::create_directories(m_path, error);
  if (error) return error.message();
  if (eaccess(m_path.c_str(), W_OK | X_OK) != 0) return std::generic_category().message(errno);
  m_opened = open(m_path.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  // Does not wait for the lock. Only EWOULDBLOCK means that another holder has it; after other
  // failures the game works in the folder itself.
  bool isInUse = flock(m_opened, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK;
  return isInUse ? "another game is using it" : "";
}

void PlayerFolder::useCopy() {
  m_copy.emplace();
  std::error_code unreadable;  // files that cannot be copied are left out
  fs::recursive_directory_iterator entry(m_path, unreadable), end;
  // A folder comes before its content, so its copy exists when the files in it follow.
  for (; entry != end; entry.increment(unreadable)) {
    fs::path copy = m_copy->path() / entry->path().lexically_relative(m_path);
    if (entry->is_directory(unreadable))
      fs::create_directory(copy, unreadable);
    else
      fs::copy_file(entry->path(), copy, unreadable);
  }
  m_path = m_copy->path();
}
