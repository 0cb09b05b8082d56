#include "engine/storage/Files.h"

#include <SDL.h>
#include <fcntl.h>
#include <unistd.h>

#include <fstream>
#include <system_error>

#include "engine/storage/PlayerFolder.h"

namespace fs = std::filesystem;

namespace Files {
namespace {

constexpr const char* kGame = "lantern-road";

std::optional<PlayerFolder> chosen;

Path systemFolder() {
  std::unique_ptr<char, decltype(&SDL_free)> path(SDL_GetPrefPath("", kGame), SDL_free);
  return path ? path.get() : "";
}

const PlayerFolder& playerFolder() {
  if (!chosen) chosen.emplace(systemFolder());
  return *chosen;
}

Path placed(const Path& path) {
  return path.is_absolute() ? path : folder() / path;
}

[[noreturn]] void refuse(const Path& path) {
  throw std::system_error(errno, std::generic_category(), path.string());
}

// A file or folder while it is open.
class Descriptor {
 public:
  Descriptor(const Path& path, int flags)
      : m_path(path), m_number(open(path.c_str(), flags | O_CLOEXEC, 0644)) {
    if (m_number < 0) refuse(path);
  }
  ~Descriptor() { close(m_number); }
  Descriptor(const Descriptor&) = delete;

  void write(std::string_view bytes) const {
    while (!bytes.empty()) {
      ssize_t written = ::write(m_number, bytes.data(), bytes.size());
      if (written < 0 && errno != EINTR) refuse(m_path);
      if (written > 0) bytes.remove_prefix(written);
    }
  }
  void reachDisk() const {
    if (fsync(m_number) != 0) refuse(m_path);
  }

 private:
  const Path& m_path;
  int m_number;
};

void replace(const Path& from, const Path& to) {
  fs::rename(from, to);
  Descriptor(to.parent_path(), O_RDONLY | O_DIRECTORY).reachDisk();
}

}  // namespace

const Path& folder() {
  return playerFolder().path();
}

void useFolder(const Path& folder) {
  chosen.emplace(folder);
}

bool areKept() {
  return playerFolder().isKept();
}

bool isPlainName(std::string_view name) {
  constexpr std::string_view kSeparators("/\\:\0", 4);
  return !name.empty() && name != "." && name.find("..") == name.npos &&
         name.find_first_of(kSeparators) == name.npos;
}

bool exists(const Path& file) {
  std::error_code unreadable;
  return fs::is_regular_file(placed(file), unreadable);
}

std::optional<std::string> read(const Path& file) {
  if (!Files::exists(file)) return std::nullopt;
  std::ifstream stream(placed(file), std::ios::binary);
  std::string bytes{std::istreambuf_iterator<char>(stream), {}};
  return stream.bad() || !stream.is_open() ? std::nullopt : std::optional(std::move(bytes));
}

std::vector<std::string> list(const Path& folder) {
  std::vector<std::string> names;
  std::error_code missing;
  for (const auto& entry : fs::directory_iterator(placed(folder), missing))
    if (entry.is_regular_file()) names.push_back(entry.path().filename());
  std::sort(names.begin(), names.end());
  return names;
}

void write(const Path& file, std::string_view bytes) {
  Path target = placed(file), beside = target;
  beside += ".new";
  fs::create_directories(target.parent_path());
  try {
    Descriptor fresh(beside, O_WRONLY | O_CREAT | O_TRUNC);
    fresh.write(bytes);
    fresh.reachDisk();
    replace(beside, target);
  } catch (...) {
    std::error_code ignored;
    fs::remove(beside, ignored);
    throw;
  }
}

void move(const Path& from, const Path& to) {
  Path target = placed(to);
  fs::create_directories(target.parent_path());
  replace(placed(from), target);
}

void append(const Path& file, std::string_view bytes) {
  Path target = placed(file);
  fs::create_directories(target.parent_path());
  Descriptor(target, O_WRONLY | O_CREAT | O_APPEND).write(bytes);
}

bool remove(const Path& file) {
  return fs::remove(placed(file));
}

}  // namespace Files
