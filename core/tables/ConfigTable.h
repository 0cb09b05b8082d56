// A table whose rows are looked up by number, read again by itself when an update installs a newer copy.
//
//   ConfigTable<PetLevel> levels{"petLevelCfg", &PetLevel::id};
//   levels.load();
//   if (auto level = levels.find(3)) ...
//   if (auto level = levels.findBy(&PetLevel::pet, pet)) ...      // the first of that pet
//
//   levels.parse = [](PetLevel& row) {      // throws to refuse a row
//     row.gifts = ItemManager::instance->CloneItems(row.giftText);
//   };
//
// Rows are changed in their place, so whoever keeps one never sees old prices; one that an update leaves out
// lives on with its holders. A table that is missing or broken changes nothing.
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

  std::function<void(Row&)> parse;  // makes what a row keeps beside its fields
  std::function<void()> loaded;     // after every time
  std::string complaint;  // the error to log when there are no rows; without it that is only a warning

  void load();
  std::shared_ptr<Row> find(int key) const;  // none when absent
  template <class Field, class Value>
  std::shared_ptr<Row> findBy(Field field, const Value& value) const;
  const Rows& rows() const { return m_rows; }

  std::string path() const override { return "table \"" + m_name + "\""; }

 private:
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
  Rows fresh;
  FileUtil::loadConfig(m_name, fresh, {*this, [this](const std::string&) { load(); }});
  if (fresh.empty())
    return complaint.empty() ? Console::warning("the {} has no rows", path())
                             : Console::error("{}", complaint);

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
