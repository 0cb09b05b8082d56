#include "engine/storage/Preferences.h"

#include <sqlite3.h>

#include <set>

#include "engine/base/Console.h"
#include "engine/storage/Files.h"

namespace Preferences {
namespace {

constexpr const char* kFile = "preferences.db";

using Value = std::variant<int, float, std::string>;

struct Unreadable : std::runtime_error {
  using runtime_error::runtime_error;
};

struct End {
  void operator()(sqlite3* database) const { sqlite3_close(database); }
  void operator()(sqlite3_stmt* statement) const { sqlite3_finalize(statement); }
};
using Statement = std::unique_ptr<sqlite3_stmt, End>;

// The file behind the memory: one table of keys and values.
class Store {
 public:
  explicit Store(const Files::Path& file) {
    open(file);
    // A commit then survives the end of the process without waiting for the disk.
    constexpr const char* kMode = "PRAGMA journal_mode = WAL";
    if (sqlite3_exec(m_database.get(), kMode, nullptr, nullptr, nullptr) == SQLITE_IOERR) {
      // A full disk has no room for what several users of the file share: be the only one.
      open(file);
      run("PRAGMA locking_mode = EXCLUSIVE");
    }
    run(kMode);
    run("PRAGMA synchronous = NORMAL");
    run("CREATE TABLE IF NOT EXISTS preferences (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
    m_put = prepare("INSERT OR REPLACE INTO preferences VALUES (?, ?)");
    m_remove = prepare("DELETE FROM preferences WHERE key = ?");
  }
  template <class Visit>
  void each(Visit&& visit) {
    Statement rows = prepare("SELECT key, value FROM preferences");
    while (check(sqlite3_step(rows.get())) == SQLITE_ROW)
      visit(textAt(rows.get(), 0), valueAt(rows.get(), 1));
  }

  void put(const std::string& key, const Value& value) {
    bind(m_put, 1, key);
    std::visit([&](const auto& held) { bind(m_put, 2, held); }, value);
    finish(m_put);
  }
  void remove(const std::string& key) {
    bind(m_remove, 1, key);
    finish(m_remove);
  }

  // All that `write` does, or nothing of it.
  template <class Write>
  void atOnce(Write&& write) {
    run("BEGIN IMMEDIATE");
    try {
      write();
      run("COMMIT");
    } catch (...) {
      sqlite3_exec(m_database.get(), "ROLLBACK", nullptr, nullptr, nullptr);
      throw;
    }
  }

 private:
  void open(const Files::Path& file) {
    sqlite3* database = nullptr;
    int result = sqlite3_open(file.c_str(), &database);
    m_database.reset(database);
    check(result);
  }
  int check(int result) const {
    if (result == SQLITE_OK || result == SQLITE_ROW || result == SQLITE_DONE) return result;
    std::string problem = sqlite3_errmsg(m_database.get());
    if (result == SQLITE_CORRUPT || result == SQLITE_NOTADB) throw Unreadable(problem);
    throw std::runtime_error(problem);
  }
  void run(const char* command) { check(sqlite3_exec(m_database.get(), command, nullptr, nullptr, nullptr)); }
  Statement prepare(const char* command) {
    sqlite3_stmt* statement = nullptr;
    check(sqlite3_prepare_v2(m_database.get(), command, -1, &statement, nullptr));
    return Statement(statement);
  }
  void finish(const Statement& statement) {
    sqlite3_step(statement.get());
    check(sqlite3_reset(statement.get()));  // answers what went wrong in the step
  }

  void bind(const Statement& statement, int place, const std::string& text) {
    check(sqlite3_bind_text(statement.get(), place, text.data(), text.size(), SQLITE_TRANSIENT));
  }
  void bind(const Statement& statement, int place, int value) {
    check(sqlite3_bind_int(statement.get(), place, value));
  }
  void bind(const Statement& statement, int place, float value) {
    check(sqlite3_bind_double(statement.get(), place, value));
  }

  static std::string textAt(sqlite3_stmt* row, int column) {
    auto text = static_cast<const char*>(sqlite3_column_blob(row, column));
    return {text, text + sqlite3_column_bytes(row, column)};
  }
  static Value valueAt(sqlite3_stmt* row, int column) {
    switch (sqlite3_column_type(row, column)) {
      case SQLITE_INTEGER:
        return sqlite3_column_int(row, column);
      case SQLITE_TEXT:
        return textAt(row, column);
      default:
        return static_cast<float>(sqlite3_column_double(row, column));
    }
  }

  std::unique_ptr<sqlite3, End> m_database;
  Statement m_put, m_remove;
};

std::map<std::string, Value, std::less<>> values;
std::set<std::string, std::less<>> changed;  // since the last commit
std::unique_ptr<Store> store;
bool isFailing = false;

template <class T>
const T* find(std::string_view key) {
  auto found = values.find(key);
  return found == values.end() ? nullptr : std::get_if<T>(&found->second);
}

void set(std::string_view key, Value value) {
  auto found = values.find(key);
  if (found == values.end())
    values.emplace(key, std::move(value));
  else if (found->second == value)
    return;
  else
    found->second = std::move(value);
  changed.emplace(key);
}

std::unique_ptr<Store> load(const Files::Path& file) {
  auto opened = std::make_unique<Store>(file);
  opened->each([](std::string key, Value value) { values[std::move(key)] = std::move(value); });
  return opened;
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
  set(key, std::string(value));
}
void setInt(std::string_view key, int value) {
  set(key, value);
}
void setFloat(std::string_view key, float value) {
  set(key, value);
}

bool has(std::string_view key) {
  return values.find(key) != values.end();
}

void remove(std::string_view key) {
  auto found = values.find(key);
  if (found == values.end()) return;
  changed.emplace(key);
  values.erase(found);
}

void removeAll() {
  for (const auto& [key, value] : values) changed.insert(key);
  values.clear();
}

void open() {
  close();
  Files::Path file = Files::folder() / kFile;
  try {
    store = load(file);
  } catch (const Unreadable& problem) {
    Console::error("the preferences are unreadable and start anew; the old ones are kept beside them: {}",
                   problem.what());
    values.clear();
    Files::move(file, file.string() + ".broken");
    Files::remove(file.string() + "-wal");  // changes that belong to the old file
    store = load(file);
  }
}

void commit() {
  if (changed.empty()) return;
  if (store) {
    try {
      store->atOnce([] {
        for (const std::string& key : changed) {
          auto found = values.find(key);
          found == values.end() ? store->remove(key) : store->put(key, found->second);
        }
      });
      isFailing = false;
    } catch (const std::exception& problem) {  // the next frame tries again
      if (!std::exchange(isFailing, true)) Console::error("cannot store the preferences: {}", problem.what());
      return;
    }
  }
  changed.clear();
}

void close() {
  commit();
  store.reset();
  values.clear();
  changed.clear();
}

}  // namespace Preferences
