/*
 * Loads rows from a named file into a map by key. With load, a later change of the file renews the
 * rows; with loadOnce it only adds rows with new keys. A file without rows changes nothing, and if
 * the map is still empty then, the usual file is tried.
 */
#include "core/tables/ConfigTable.h"

#include "engine/base/Console.h"

void AnyTable::load() {
  loadWith({*this, [this](const std::string& name) {
              // After a switch to another name, a call for the earlier file is ignored.
              if (name == m_name) load();
            }});
}

void AnyTable::load(const std::string& name) {
  m_name = name;
  load();
}

void AnyTable::loadOnce() {
  loadWith({*this, [this](const std::string&) { findMoreRows(false); }});
}

void AnyTable::findPackagedRows() {
  if (FileUtil::HasUpdate(m_name)) findMoreRows(true);
}

void AnyTable::findMoreRows(bool isDefault) {
  for (const AnyRow& row : read(m_name, {}, isDefault))
    if (int key = keyOf(row.get()); !m_byKey.contains(key) && accept(row.get())) {
      m_byKey[key] = row;
      alsoKeep(row);
    }
}

void AnyTable::loadWith(const FileUtil::CallBack_Void_S& reload) {
  replaceRows(read(m_name, reload, false));
  if (m_byKey.empty() && m_name != m_usualName) replaceRows(read(m_usualName, {}, false));
}

void AnyTable::replaceRows(const std::vector<AnyRow>& fresh) {
  if (fresh.empty()) {
    std::string usual = fmt::format("the {} is missing or has no rows", path());
    return Console::error("{}", complaint.empty() ? usual : complaint);
  }
  if (m_byKey.empty()) findPackagedRows();  // they take the place of refused ones
  auto before = std::exchange(m_byKey, {});
  std::vector<AnyRow> rows;
  for (const AnyRow& row : fresh) {
    int key = keyOf(row.get());
    if (m_byKey.contains(key)) {
      Console::warning("the {} has {} twice; the first one counts", path(), key);
    } else if (AnyRow good = renewed(before[key], row)) {
      m_byKey[key] = good;
      rows.push_back(std::move(good));
    }
  }
  // Rows that are missing when the same file is read again stay: after 1 and 2, then 1 and 3, the
  // map holds all three, but keep gets only 1 and 3. After a change of name, 2 is dropped.
  if (std::exchange(m_file, m_name) == m_name) m_byKey.merge(before);
  keep(rows);
  if (loaded) loaded();
}

AnyTable::AnyRow AnyTable::findRow(int key) const {
  auto found = m_byKey.find(key);
  return found == m_byKey.end() ? nullptr : found->second;
}

AnyTable::AnyRow AnyTable::renewed(AnyRow old, AnyRow fresh) const {
  if (!accept(fresh.get())) return old;
  if (!old) return fresh;
  // The old object stays and takes over the fresh values, so whoever holds it sees them. Then
  // complete runs on it again, to fit those values.
  m_record.copy(old.get(), fresh.get());
  accept(old.get());
  return old;
}

bool AnyTable::accept(void* row) const {
  return guarded("a row", this, [&] { complete(row); });
}
