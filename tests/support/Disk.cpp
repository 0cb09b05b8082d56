/*
 * Records which bytes the program has forced out, by defining fsync and fdatasync itself and
 * passing each call on to the system. After a successful call the current Disk reads the file and
 * keeps its bytes by inode number. left() compares the folder with these records, and put() writes
 * such a result back.
 */
#include "tests/support/Disk.h"

#include <dlfcn.h>
#include <sys/stat.h>
#include <unistd.h>

#include "engine/storage/Files.h"

namespace fs = std::filesystem;

namespace {

Disk* disk = nullptr;

using Force = int (*)(int file);

// RTLD_NEXT finds the definition that follows the program's own; a plain call by name would end up
// here again.
Force real(const char* call) {
  return reinterpret_cast<Force>(dlsym(RTLD_NEXT, call));
}

int force(Force call, int file) {
  int result = call(file);
  if (disk && result == 0) disk->forced(file);
  return result;
}

unsigned long numberOf(const fs::path& file) {
  struct stat about;
  return stat(file.c_str(), &about) == 0 ? about.st_ino : 0;
}

}  // namespace

// The program's own functions take the place of the system's, for the database, too.
extern "C" int fsync(int file) {
  static const Force call = real("fsync");
  return force(call, file);
}
extern "C" int fdatasync(int file) {
  static const Force call = real("fdatasync");
  return force(call, file);
}

Disk::Disk(fs::path folder) : m_folder(std::move(folder)) {
  // Files that are already there count as forced, so an untouched one survives a power cut.
  for (const auto& [path, bytes] : left(After::Kill)) m_forced[numberOf(path)] = bytes;
  disk = this;
}
Disk::~Disk() {
  disk = nullptr;
}

void Disk::forced(int file) {
  struct stat about;
  if (fstat(file, &about) != 0) return;
  // The game may have opened it only to write.
  fs::path name = fs::read_symlink("/proc/self/fd/" + std::to_string(file));
  // Only files directly in the folder count, not those in its subfolders.
  if (name.parent_path() == m_folder) m_forced[about.st_ino] = *::Files::read(name);
}

Disk::Files Disk::left(After end) const {
  Files files;
  for (const auto& entry : fs::directory_iterator(m_folder)) {
    if (!entry.is_regular_file()) continue;
    if (end == After::Kill) {
      files[entry.path()] = *::Files::read(entry.path());
    } else if (auto found = m_forced.find(numberOf(entry.path())); found != m_forced.end()) {
      // A file that was never forced is left out altogether, not kept empty.
      files[entry.path()] = found->second;
    }
  }
  return files;
}

void Disk::put(const Files& files) const {
  for (const auto& entry : fs::directory_iterator(m_folder)) fs::remove_all(entry.path());
  for (const auto& [path, bytes] : files) ::Files::write(path, bytes);
}
