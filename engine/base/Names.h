// The names of an enumeration, in one table for reading, showing and storing its values.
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

  // What files hold of a value: its name or its number. Only as a number a value without a name can be stored.
  enum class Stored { Names, Numbers };

  Names(std::initializer_list<Entry> entries, Stored stored = Stored::Names)
      : m_entries(entries), m_stored(stored) {}
  explicit Names(std::vector<Entry> entries) : m_entries(std::move(entries)), m_stored(Stored::Names) {}

  // Several names may stand for one value. The first of them is written.
  const std::string* nameOf(std::int64_t value) const;
  std::optional<std::int64_t> valueOf(std::string_view name) const;
  const std::vector<Entry>& entries() const { return m_entries; }
  Stored stored() const { return m_stored; }

  std::string write(std::int64_t value) const;  // empty for a value that cannot be stored
  std::optional<std::int64_t> read(std::string_view text) const;

 private:
  std::vector<Entry> m_entries;
  Stored m_stored;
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
