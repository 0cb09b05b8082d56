// One table of names per enumeration, for reading, showing and storing its values.
//
//   enum class WrapMode { Default, Once, Loop };
//   const Names& names(WrapMode);                      // beside the enumeration
//
//   const Names& names(WrapMode) {                     // in the .cpp file
//     static const Names table{{"Default", WrapMode::Default}, {"Once", WrapMode::Once}, ...};
//     return table;
//   }
#pragma once

#include <cstdint>
#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

class Names {
 public:
  struct Entry {
    template <class E>
    Entry(const char* name, E value) : name(name), value(static_cast<std::int64_t>(value)) {}
    std::string name;
    std::int64_t value;
  };

  Names(std::initializer_list<Entry> entries) : m_entries(entries) {}

  // Several names may read as one value; the first of them is the one that is written.
  const std::string* nameOf(std::int64_t value) const;
  std::optional<std::int64_t> valueOf(std::string_view name) const;
  const std::vector<Entry>& entries() const { return m_entries; }

 private:
  std::vector<Entry> m_entries;
};

template <class E>
std::string nameOf(E value) {
  const std::string* name = names(value).nameOf(static_cast<std::int64_t>(value));
  return name ? *name : std::string();
}

template <class E>
std::optional<E> valueOf(std::string_view name) {
  auto value = names(E{}).valueOf(name);
  return value ? std::optional<E>(static_cast<E>(*value)) : std::nullopt;
}
