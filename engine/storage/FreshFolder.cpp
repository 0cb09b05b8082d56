#include "engine/storage/FreshFolder.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cstdlib>
#include <stdexcept>
#include <string>

namespace fs = std::filesystem;

namespace {

constexpr const char* kPrefix = "lantern-road-";
constexpr const char* kFiles = "files";  // appears only when the folder around it is locked

// Answers what to close to unlock it, or -1 if a program that still runs has locked it.
int lockFolder(const fs::path& folder) {
  int opened = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_NOFOLLOW | O_CLOEXEC);
  if (opened < 0 || flock(opened, LOCK_EX | LOCK_NB) == 0) return opened;
  close(opened);
  return -1;
}

void removeAbandoned(const fs::path& folder) {
  std::error_code ignored;
  if (!fs::exists(folder / kFiles, ignored)) return;
  int lock = lockFolder(folder);
  if (lock < 0) return;
  fs::remove_all(folder, ignored);
  close(lock);
}

void removeAllAbandoned() {
  std::error_code unreadable;
  fs::directory_iterator entry(fs::temp_directory_path(), unreadable), end;
  for (; entry != end; entry.increment(unreadable))
    if (entry->path().filename().string().starts_with(kPrefix)) removeAbandoned(entry->path());
}

}  // namespace

FreshFolder::FreshFolder() {
  removeAllAbandoned();
  std::string name = fs::temp_directory_path() / fmt::format("{}XXXXXX", kPrefix);
  if (!mkdtemp(name.data())) throw std::runtime_error("cannot make " + name);
  m_lock = lockFolder(name);
  m_path = fs::path(name) / kFiles;
  if (mkdir(m_path.c_str(), 0700) != 0) throw std::runtime_error("cannot make " + m_path.string());
  chmod(name.c_str(), 0711);  // the rights of the inner folder count
}

FreshFolder::~FreshFolder() {
  std::error_code ignored;
  fs::remove_all(m_path.parent_path(), ignored);
  if (m_lock >= 0) close(m_lock);
}
