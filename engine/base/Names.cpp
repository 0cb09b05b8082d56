#include "engine/base/Names.h"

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
