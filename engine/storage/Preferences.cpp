#include "engine/storage/Preferences.h"

#include <unistd.h>

#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/storage/Files.h"
#include "engine/storage/PreferenceFile.h"

namespace Preferences {
namespace {

constexpr const char* kFile = "preferences.db";
constexpr const char* kLog = "preferences.db-wal";
constexpr const char* kLastStart = "preferences-of-last-start.db";
constexpr double kPause = 1;  // seconds from a failure to the next attempt

PreferenceValues values;
std::unique_ptr<PreferenceFile> file;  // none when it could not be opened yet
bool isStored = false;                 // false: the values are lost at the end of the game
bool isFailing = false;
double nextAttempt = 0;

template <class T>
const T* find(std::string_view key) {
  const PreferenceValue* value = values.find(key);
  return value ? std::get_if<T>(value) : nullptr;
}

Files::Path placeOf(const char* name) {
  return Files::folder() / name;
}

void reportFailure(const std::exception& problem) {
  nextAttempt = Clock::realTime() + kPause;
  if (!std::exchange(isFailing, true)) Console::error("cannot store the preferences: {}", problem.what());
}

std::unique_ptr<PreferenceFile> load(const char* name) {
  values = {};
  auto opened = std::make_unique<PreferenceFile>(placeOf(name));
  opened->read(values);
  values.markAsStored();
  return opened;
}

// The next start needs the copy if the file is damaged by then.
void keepCopy() {
  if (values.isEmpty())
    Files::remove(kLastStart);
  else
    Files::write(kLastStart, file->copy());
}

// Also true for a folder, or for what this game may not read.
bool stands(const char* name) {
  std::error_code unreadable;
  return std::filesystem::exists(std::filesystem::symlink_status(placeOf(name), unreadable));
}

std::string freeName() {
  std::string name = kFile + std::string(".broken");
  for (int i = 2; stands(name.c_str()); ++i) name = fmt::format("{}.broken{}", kFile, i);
  return name;
}

// Whoever has copied the files as another user, or from a read-only disk, has left some that this game cannot change.
void makeOwn(const char* name) {
  if (!stands(name) || (Files::exists(name) && eaccess(placeOf(name).c_str(), R_OK | W_OK) == 0)) return;
  auto bytes = Files::read(name);
  if (!bytes) throw PreferenceFile::Damage(std::string(name) + " cannot be read");
  Files::write(name, *bytes);
}

void restoreLastStart() {
  PreferenceValues readable = values;
  try {
    makeOwn(kLastStart);
    if (Files::exists(kLastStart)) load(kLastStart);
  } catch (const std::exception&) {
    values = std::move(readable);
  }
}

// Renames the damaged file. The next commit writes all values to a new one.
void setAside(const std::string& damage) {
  file.reset();
  std::string name = freeName();
  Console::error("the preferences were damaged: {}. What is left of their file is kept as {}", damage, name);
  values.markAllAsChanged();
  if (stands(kFile)) Files::move(kFile, name);
  if (stands(kLog)) Files::move(kLog, PreferenceFile::logOf(name));
}

void write(bool mustReachDisk) {
  if (!file) file = std::make_unique<PreferenceFile>(placeOf(kFile));
  file->write(values, mustReachDisk);
}

bool store(bool mustReachDisk) {
  try {
    try {
      write(mustReachDisk);
    } catch (const PreferenceFile::Damage& damage) {
      setAside(damage.what());
      write(mustReachDisk);
    }
    isFailing = false;
    return true;
  } catch (const std::exception& problem) {
    reportFailure(problem);
    return false;
  }
}

void commit(bool mustReachDisk) {
  if (values.changed().empty() && !isFailing) return;
  if (isStored && !store(mustReachDisk)) return;
  values.markAsStored();
}

}  // namespace

std::string getText(std::string_view key, std::string_view otherwise) {
  auto text = find<std::string>(key);
  return text ? *text : std::string(otherwise);
}
int getInt(std::string_view key, int otherwise) {
  auto number = find<int>(key);
  return number ? *number : otherwise;
}
float getFloat(std::string_view key, float otherwise) {
  auto number = find<float>(key);
  return number ? *number : otherwise;
}

void setText(std::string_view key, std::string_view value) {
  values.set(key, std::string(value));
}
void setInt(std::string_view key, int value) {
  values.set(key, value);
}
void setFloat(std::string_view key, float value) {
  values.set(key, value);
}

bool has(std::string_view key) {
  return values.find(key) != nullptr;
}
void remove(std::string_view key) {
  values.remove(key);
}
void removeAll() {
  values.removeAll();
}

void open() {
  close();
  isStored = true;
  try {
    try {
      if (PreferenceFile::isEmpty(placeOf(kFile)) && Files::exists(kLastStart))
        throw PreferenceFile::Damage("nothing is left of them");
      makeOwn(kFile);
      makeOwn(kLog);
      file = load(kFile);
      keepCopy();
    } catch (const PreferenceFile::Damage& damage) {
      restoreLastStart();
      setAside(damage.what());
    }
  } catch (const std::exception& problem) {
    // A file that could not be read may still be in order, so it must not be replaced.
    isStored = file || PreferenceFile::isEmpty(placeOf(kFile));
    reportFailure(problem);
  }
}

void commit() {
  commit(true);
}

void endFrame() {
  if (!isFailing || Clock::realTime() >= nextAttempt) commit(false);
}

bool canStore() {
  return !isFailing && (!isStored || Files::areKept());
}

void close() {
  commit();
  file.reset();
  values = {};
  isStored = isFailing = false;
}

void leaveFile() {
  (void)file.release();  // to close it would change it
  isStored = isFailing = false;
}

}  // namespace Preferences
