#include "engine/storage/PreferenceFile.h"

#include <sqlite3.h>

#include <fstream>

namespace fs = std::filesystem;

namespace {

constexpr int kPageSize = 4096;

std::string textAt(sqlite3_stmt* row, int column) {
  auto text = static_cast<const char*>(sqlite3_column_blob(row, column));
  return {text, text + sqlite3_column_bytes(row, column)};
}

PreferenceValue valueAt(sqlite3_stmt* row, int column) {
  switch (sqlite3_column_type(row, column)) {
    case SQLITE_INTEGER:
      return sqlite3_column_int(row, column);
    case SQLITE_TEXT:
      return textAt(row, column);
    default:
      return static_cast<float>(sqlite3_column_double(row, column));
  }
}

int bind(sqlite3_stmt* statement, int place, const std::string& text) {
  return sqlite3_bind_text(statement, place, text.data(), text.size(), SQLITE_TRANSIENT);
}
int bind(sqlite3_stmt* statement, int place, int value) {
  return sqlite3_bind_int(statement, place, value);
}
int bind(sqlite3_stmt* statement, int place, float value) {
  return sqlite3_bind_double(statement, place, value);
}

// SQLite takes a file with a single byte for an empty one.
std::uintmax_t sizeOf(const fs::path& file) {
  std::error_code missing;
  std::uintmax_t size = fs::file_size(file, missing);
  return missing || size == 1 ? 0 : size;
}

// SQLite deletes the log of an empty database. The log may still have all values, so the database must not be empty.
void keepLogOf(const fs::path& file) {
  if (sizeOf(file) == 0 && sizeOf(PreferenceFile::logOf(file)) > 0)
    std::ofstream(file, std::ios::binary) << std::string(kPageSize, '\0');
}

}  // namespace

void PreferenceFile::End::operator()(sqlite3* database) const {
  sqlite3_close(database);
}
void PreferenceFile::End::operator()(sqlite3_stmt* statement) const {
  sqlite3_finalize(statement);
}

fs::path PreferenceFile::logOf(const fs::path& path) {
  return path.string() + "-wal";
}

bool PreferenceFile::isEmpty(const fs::path& path) {
  return sizeOf(path) == 0 && sizeOf(logOf(path)) == 0;
}

PreferenceFile::PreferenceFile(const fs::path& path) {
  keepLogOf(path);
  sqlite3* database = nullptr;
  int result = sqlite3_open(path.c_str(), &database);
  m_database.reset(database);
  check(result);

  run("PRAGMA locking_mode = EXCLUSIVE");  // needs no third file, which could not be created on a full disk
  // With a log, a commit survives a crash of the game without waiting for the disk.
  run("PRAGMA journal_mode = WAL");
  run("PRAGMA synchronous = NORMAL");
  run("PRAGMA wal_autocheckpoint = 256");  // pages; a longer log is copied into the database, which takes long
  run("CREATE TABLE IF NOT EXISTS preferences (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
  m_put = prepare("INSERT OR REPLACE INTO preferences VALUES (?, ?)");
  m_remove = prepare("DELETE FROM preferences WHERE key = ?");
}

void PreferenceFile::read(PreferenceValues& values) const {
  Statement rows = prepare("SELECT key, value FROM preferences");
  while (check(sqlite3_step(rows.get())) == SQLITE_ROW)
    values.set(textAt(rows.get(), 0), valueAt(rows.get(), 1));

  Statement sum = prepare("PRAGMA user_version");
  check(sqlite3_step(sum.get()));
  if (std::uint32_t(sqlite3_column_int(sum.get(), 0)) != values.sum())
    throw Damage("values are missing or changed");
}

void PreferenceFile::write(const PreferenceValues& values, bool mustReachDisk) {
  run(mustReachDisk ? "PRAGMA synchronous = FULL" : "PRAGMA synchronous = NORMAL");
  try {
    writeAtOnce(values);
  } catch (const Damage&) {
    throw;
  } catch (const std::exception&) {
    // The disk may be full. Once copied into the database, the log is written again from its start and needs no room.
    run("PRAGMA wal_checkpoint");
    writeAtOnce(values);
  }
}

void PreferenceFile::writeAtOnce(const PreferenceValues& values) {
  run("BEGIN IMMEDIATE");
  try {
    for (const std::string& key : values.changed()) {
      const PreferenceValue* value = values.find(key);
      const Statement& statement = value ? m_put : m_remove;
      check(bind(statement.get(), 1, key));
      if (value) std::visit([&](const auto& held) { check(bind(statement.get(), 2, held)); }, *value);
      finish(statement);
    }
    run(fmt::format("PRAGMA user_version = {}", std::int32_t(values.sum())));
    run("COMMIT");
  } catch (...) {
    sqlite3_exec(m_database.get(), "ROLLBACK", nullptr, nullptr, nullptr);
    throw;
  }
}

std::string PreferenceFile::copy() const {
  sqlite3_int64 size = 0;
  std::unique_ptr<unsigned char, decltype(&sqlite3_free)> bytes(
      sqlite3_serialize(m_database.get(), "main", &size, 0), sqlite3_free);
  return bytes ? std::string(bytes.get(), bytes.get() + size) : std::string();
}

int PreferenceFile::check(int result) const {
  auto problem = [this] { return sqlite3_errmsg(m_database.get()); };
  switch (result) {
    case SQLITE_OK:
    case SQLITE_ROW:
    case SQLITE_DONE:
      return result;
    case SQLITE_FULL:
    case SQLITE_IOERR:
    case SQLITE_CANTOPEN:
    case SQLITE_NOMEM:
    case SQLITE_BUSY:
      throw std::runtime_error(problem());
    default:
      throw Damage(problem());
  }
}

void PreferenceFile::run(const std::string& command) const {
  check(sqlite3_exec(m_database.get(), command.c_str(), nullptr, nullptr, nullptr));
}

PreferenceFile::Statement PreferenceFile::prepare(const char* command) const {
  sqlite3_stmt* statement = nullptr;
  check(sqlite3_prepare_v2(m_database.get(), command, -1, &statement, nullptr));
  return Statement(statement);
}

void PreferenceFile::finish(const Statement& statement) const {
  sqlite3_step(statement.get());
  check(sqlite3_reset(statement.get()));  // answers the error of the step
}
