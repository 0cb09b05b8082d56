// The file in which the preferences are stored: a database with one table of keys and values.
#pragma once

#include <filesystem>
#include <memory>
#include <stdexcept>

#include "engine/storage/PreferenceValues.h"

struct sqlite3;
struct sqlite3_stmt;

class PreferenceFile {
 public:
  // The content of the file is wrong. All other errors come from the device, for example from a full disk.
  struct Damage : std::runtime_error {
    using runtime_error::runtime_error;
  };

  // The newest values may still be in this second file.
  static std::filesystem::path logOf(const std::filesystem::path& path);
  static bool isEmpty(const std::filesystem::path& path);  // also when both files are missing

  explicit PreferenceFile(const std::filesystem::path& path);  // creates it if necessary

  void read(PreferenceValues& values) const;  // after `Damage`, `values` has all that could be read
  // Stores all changes or, after an error, none. They survive a power cut only if they have to reach the disk.
  void write(const PreferenceValues& values, bool mustReachDisk);
  std::string copy() const;  // the bytes of a file with the same values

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
