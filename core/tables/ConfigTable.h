// A table whose rows are found by their number. Most managers own one:
//
//   class PetManager {
//    public:
//     static inline Lazy<PetManager> instance;
//
//     PetManager() { m_levels.load(); }
//     int price(int level) const { return m_levels.find(level)->price; }
//
//    private:
//     ConfigTable<PetLevel> m_levels{"petLevelCfg", &PetLevel::id};
//   };
//
// `PetLevel` is a record with a field for each column. The rows stand in content/data/petLevelCfg.xml, and the list in
// tests/ContentTest.cpp has an entry for the table, so that every mistake in it fails there.
//
// An update changes rows in their place, so whoever keeps a row always sees the present values. A row that an update
// leaves out stays with those who keep it. An update without rows counts as broken: the packaged table stays in force.
#pragma once

#include <unordered_map>

#include "core/tables/FileUtil.h"
#include "engine/base/Console.h"

template <class Row>
class ConfigTable : public Entity {
 public:
  using Rows = std::vector<std::shared_ptr<Row>>;

  template <class Owner>
  ConfigTable(std::string name, int Owner::*key) : m_name(std::move(name)), m_key(key) {}

  // Set these before the table is loaded.
  std::function<void(Row&)> parse;  // completes a row, or throws to refuse it
  std::function<void()> loaded;     // runs whenever the rows have changed
  std::string complaint;            // the error to log when there are no rows, in place of the usual one

  void load();                         // now, and again whenever an update brings a newer copy
  void load(const std::string& name);  // the same from another file: some devices have tables of their own
  void loadOnce();                     // an update counts from the next start on

  std::shared_ptr<Row> find(int key) const;  // none when there is no such row
  // The first row with that value: findBy(&PetLevel::pet, pet)
  template <class Field, class Value>
  std::shared_ptr<Row> findBy(Field field, const Value& value) const;
  const Rows& rows() const { return m_rows; }  // in the order of the file

  std::string path() const override { return "table \"" + m_name + "\""; }

 private:
  Rows read(const FileUtil::CallBack_Void_S& reload) const;
  void replaceRows(const Rows& fresh);
  std::shared_ptr<Row> renewed(std::shared_ptr<Row> old, std::shared_ptr<Row> fresh) const;
  bool accept(Row& row) const;

  std::string m_name;
  int Row::*m_key;
  Rows m_rows;
  std::unordered_map<int, std::shared_ptr<Row>> m_byKey;
};

// ---------------------------------------------------------------------------------------------------------

template <class Row>
void ConfigTable<Row>::load() {
  replaceRows(read({*this, [this](const std::string& name) {
                      if (name == m_name) load();
                    }}));
}

template <class Row>
void ConfigTable<Row>::load(const std::string& name) {
  m_name = name;
  load();
}

template <class Row>
void ConfigTable<Row>::loadOnce() {
  replaceRows(read({}));
}

template <class Row>
typename ConfigTable<Row>::Rows ConfigTable<Row>::read(const FileUtil::CallBack_Void_S& reload) const {
  Rows rows;
  FileUtil::loadConfig(m_name, rows, reload);
  if (!rows.empty() || !FileUtil::HasUpdate(m_name)) return rows;
  Console::warning("the update of the {} has no rows", path());
  FileUtil::loadConfig(m_name, rows, {}, true);
  return rows;
}

template <class Row>
void ConfigTable<Row>::replaceRows(const Rows& fresh) {
  if (fresh.empty()) {
    std::string usual = fmt::format("the {} is missing or has no rows", path());
    return Console::error("{}", complaint.empty() ? usual : complaint);
  }
  auto before = std::exchange(m_byKey, {});
  m_rows.clear();
  for (const std::shared_ptr<Row>& row : fresh) {
    int key = (*row).*m_key;
    if (m_byKey.contains(key)) {
      Console::warning("the {} has {} twice; the first one counts", path(), key);
    } else if (auto good = renewed(before[key], row)) {
      m_byKey[key] = good;
      m_rows.push_back(good);
    }
  }
  if (loaded) loaded();
}

template <class Row>
std::shared_ptr<Row> ConfigTable<Row>::find(int key) const {
  auto found = m_byKey.find(key);
  return found == m_byKey.end() ? nullptr : found->second;
}

template <class Row>
template <class Field, class Value>
std::shared_ptr<Row> ConfigTable<Row>::findBy(Field field, const Value& value) const {
  auto found = std::ranges::find(m_rows, value, field);
  return found == m_rows.end() ? nullptr : *found;
}

template <class Row>
std::shared_ptr<Row> ConfigTable<Row>::renewed(std::shared_ptr<Row> old, std::shared_ptr<Row> fresh) const {
  if (!accept(*fresh)) return old;
  if (!old) return fresh;
  Row::description.copy(old.get(), fresh.get());
  accept(*old);
  return old;
}

template <class Row>
bool ConfigTable<Row>::accept(Row& row) const {
  return !parse || guarded("a row", this, [&] { parse(row); });
}
