// The file behind the preferences: a database with one table of keys and values.
#pragma once

#include <filesystem>
#include <memory>
#include <stdexcept>

#include "engine/storage/PreferenceValues.h"

struct sqlite3;
struct sqlite3_stmt;

class PreferenceFile {
 public:
  // Its own content keeps it from being used. All other errors come from the device, and may pass.
  struct Damage : std::runtime_error {
    using runtime_error::runtime_error;
  };

  static std::filesystem::path logOf(
      const std::filesystem::path& path);                  // belongs to it, and may hold the newest
  static bool isEmpty(const std::filesystem::path& path);  // or missing, and its log too

  explicit PreferenceFile(const std::filesystem::path& path);  // made when missing

  void read(PreferenceValues& values) const;   // with damage, `values` has what could be read
  void write(const PreferenceValues& values);  // all that has changed, or nothing of it
  std::string copy() const;                    // of the whole file

 private:
  struct End {
    void operator()(sqlite3* database) const;
    void operator()(sqlite3_stmt* statement) const;
  };
  using Statement = std::unique_ptr<sqlite3_stmt, End>;

  int check(int result) const;
  void run(const std::string& command) const;
  Statement prepare(const char* command) const;
  void finish(const Statement& statement) const;
  void writeAtOnce(const PreferenceValues& values);

  std::unique_ptr<sqlite3, End> m_database;
  Statement m_put, m_remove;
};
