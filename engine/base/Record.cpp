/*
 * Finds, lists and copies described fields, following `m_base` so that inherited ones take part.
 */
#include "engine/base/Record.h"

const Field* Fields::find(std::string_view key) const {
  // Own fields come first, so a key repeated here hides that of the base.
  for (const Field& field : m_fields)
    if (field.key == key) return &field;
  return m_base ? m_base->find(key) : nullptr;
}

const std::vector<const Field*>& Fields::inOrder() const {
  // The list points into `m_fields`, so all fields must be added before the first call.
  if (m_inOrder.empty()) each([&](const Field& field) { m_inOrder.push_back(&field); });
  return m_inOrder;
}

void Fields::copy(void* to, const void* from) const {
  each([&](const Field& field) { field.copy(to, from); });
}

Field& Fields::add(const char* key, const Type& type) {
  Field& field = m_fields.emplace_back();
  field.key = key;
  field.type = &type;
  return field;
}

void copyShared(const Fields& toFields, void* to, const Fields& fromFields, const void* from) {
  toFields.each([&](const Field& field) {
    const Field* theirs = fromFields.find(field.key);
    // Types are compared by address. A field without a match keeps its value.
    if (theirs && theirs->type == field.type)
      theirs->view(from, [&](const void* value) { field.set(to, value); });
  });
}
