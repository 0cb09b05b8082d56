// The preferences in memory. They know which values have changed since they were last stored, and a checksum of all.
// The checksum is stored too: if the values of a file have another one, the file is damaged.
#pragma once

#include <cstdint>
#include <map>
#include <set>
#include <string>
#include <string_view>
#include <variant>

using PreferenceValue = std::variant<int, float, std::string>;

class PreferenceValues {
 public:
  const PreferenceValue* find(std::string_view key) const;
  void set(std::string_view key, PreferenceValue value);
  void remove(std::string_view key);
  void removeAll();

  bool isEmpty() const { return m_values.empty(); }
  std::uint32_t sum() const { return m_sum; }

  const std::set<std::string, std::less<>>& changed() const { return m_changed; }
  void markAllAsChanged();
  void markAsStored() { m_changed.clear(); }

 private:
  std::map<std::string, PreferenceValue, std::less<>> m_values;
  std::set<std::string, std::less<>> m_changed;
  std::uint32_t m_sum = 0;
};
