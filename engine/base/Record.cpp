#include "engine/base/Record.h"

const Field* Fields::find(std::string_view key) const {
  for (const Field& field : m_fields)
    if (field.key == key) return &field;
  return m_base ? m_base->find(key) : nullptr;
}

void Fields::copy(void* to, const void* from) const {
  each([&](const Field& field) { field.copy(to, from); });
}
