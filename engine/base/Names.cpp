/*
 * Translates between enumeration values and texts by scanning one table from front to back, so the
 * first matching entry wins in both directions.
 */
#include "engine/base/Names.h"

#include "engine/base/Numbers.h"

const std::string* Names::nameOf(std::int64_t value) const {
  for (const Entry& entry : m_entries)
    if (entry.value == value) return &entry.name;
  return nullptr;
}

std::optional<std::int64_t> Names::valueOf(std::string_view name) const {
  for (const Entry& entry : m_entries)
    if (entry.name == name) return entry.value;
  return std::nullopt;
}

std::string Names::write(std::int64_t value) const {
  if (const std::string* name = nameOf(value)) return *name;
  return m_stored == Stored::Numbers ? toText(value) : "";
}

// A name wins over digits. Without a matching entry, "7" gives 7 under Stored::Numbers but none
// under Stored::Names.
std::optional<std::int64_t> Names::read(std::string_view text) const {
  std::optional<std::int64_t> value = valueOf(text);
  return value || m_stored == Stored::Names ? value : parseLong(text);
}
