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
// An update changes rows in their place, so whoever keeps a row always sees the present values. A row that an update leaves out
// is no longer among `rows`, but until the next start it is found as before: the player may be looking at that thing, or fight with
// it. What another file lacks is gone at once. A row that is refused stays as it was, or else as it is packaged.
#pragma once

#include <unordered_map>

#include "core/tables/FileUtil.h"

// What tables of all kinds of rows have in common. It is no template, so that it is compiled once.
class AnyTable : public Entity {
 public:
  // Set these before the table is loaded.
  std::function<void()> loaded;  // runs whenever the rows have changed
  std::string complaint;         // the error to log when there are no rows, in place of the usual one

  void load();  // now, and again whenever an update brings a newer copy
  // The same from another file: some devices have tables of their own. If it cannot be read, the usual one counts.
  void load(const std::string& name);
  void loadOnce();          // an update counts from the next start on, but its new rows are found at once
  void findPackagedRows();  // finds packaged rows that an installed update lacks, too

  std::string path() const override { return "table \"" + m_name + "\""; }

 protected:
  using AnyRow = std::shared_ptr<void>;
  AnyTable(std::string name, const Record& row)
      : m_usualName(std::move(name)), m_name(m_usualName), m_record(row) {}

  AnyRow findRow(int key) const;

 private:
  virtual std::vector<AnyRow> read(const std::string& name, const FileUtil::CallBack_Void_S& reload,
                                   bool isDefault) const = 0;
  virtual int keyOf(const void* row) const = 0;
  virtual void complete(void* row) const = 0;
  virtual void keep(const std::vector<AnyRow>& rows) = 0;
  virtual void alsoKeep(const AnyRow& row) = 0;  // one more that can be found

  void loadWith(const FileUtil::CallBack_Void_S& reload);
  void findMoreRows(bool isDefault);
  void replaceRows(const std::vector<AnyRow>& fresh);
  AnyRow renewed(AnyRow old, AnyRow fresh) const;
  bool accept(void* row) const;

  const std::string m_usualName;
  std::string m_name, m_file;  // that of the rows, which stay while another one cannot be read
  const Record& m_record;
  std::unordered_map<int, AnyRow> m_byKey;
};

template <class Row>
class ConfigTable : public AnyTable {
 public:
  using Rows = std::vector<std::shared_ptr<Row>>;

  template <class Owner>
  ConfigTable(std::string name, int Owner::*key) : AnyTable(std::move(name), Row::description), m_key(key) {}

  // Completes a row, or throws to refuse it. Set it before the table is loaded.
  std::function<void(Row&)> parse;

  // None when there is no such row.
  std::shared_ptr<Row> find(int key) const { return std::static_pointer_cast<Row>(findRow(key)); }
  // The first row with that value: findBy(&PetLevel::pet, pet)
  template <class Field, class Value>
  std::shared_ptr<Row> findBy(Field field, const Value& value) const {
    auto found = std::ranges::find(m_known, value, field);
    return found == m_known.end() ? nullptr : *found;
  }
  const Rows& rows() const { return m_rows; }    // in the order of the file
  const Rows& known() const { return m_known; }  // these, and behind them all others that can be found

 private:
  std::vector<AnyRow> read(const std::string& name, const FileUtil::CallBack_Void_S& reload,
                           bool isDefault) const override {
    Rows rows;
    FileUtil::loadConfig(name, rows, reload, isDefault);
    return {rows.begin(), rows.end()};
  }
  int keyOf(const void* row) const override { return static_cast<const Row*>(row)->*m_key; }
  void complete(void* row) const override {
    if (parse) parse(*static_cast<Row*>(row));
  }
  void keep(const std::vector<AnyRow>& rows) override {
    m_rows.clear();
    for (const AnyRow& row : rows) m_rows.push_back(std::static_pointer_cast<Row>(row));
    Rows before = std::exchange(m_known, m_rows);
    for (auto& row : before)
      if (find(keyOf(row.get())) == row && std::ranges::find(m_rows, row) == m_rows.end())
        m_known.push_back(std::move(row));
  }
  void alsoKeep(const AnyRow& row) override { m_known.push_back(std::static_pointer_cast<Row>(row)); }

  int Row::*m_key;
  Rows m_rows, m_known;
};
