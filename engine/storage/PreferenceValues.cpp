/*
 * Keeps the preferences with a running checksum, the sum of one share for each value. Setting or
 * removing a value therefore adjusts the sum without a look at the others, and their order does
 * not matter. Keys of removed values stay among the changed ones, so that whoever stores them can
 * delete these too.
 */
#include "engine/storage/PreferenceValues.h"

#include "engine/storage/Bytes.h"

namespace {

// FNV-1a: any single changed byte gives another number.
std::uint32_t hashOfBytes(std::string_view bytes) {
  std::uint32_t hash = 2166136261;
  for (unsigned char byte : bytes) hash = (hash ^ byte) * 16777619;
  return hash;
}

// The part of one value in the checksum.
std::uint32_t shareOf(const std::string& key, const PreferenceValue& value) {
  ByteWriter writer;
  writer.text(key);
  if (auto text = std::get_if<std::string>(&value)) writer.text(*text);
  if (auto number = std::get_if<int>(&value)) writer.number(*number);
  if (auto number = std::get_if<float>(&value)) writer.number(*number);
  return hashOfBytes(writer.bytes);
}

}  // namespace

const PreferenceValue* PreferenceValues::find(std::string_view key) const {
  auto found = m_values.find(key);
  return found == m_values.end() ? nullptr : &found->second;
}

void PreferenceValues::set(std::string_view key, PreferenceValue value) {
  auto found = m_values.find(key);
  if (found == m_values.end()) {
    found = m_values.emplace(key, std::move(value)).first;
  } else {
    // An equal value marks nothing as changed, so it causes no writing.
    if (found->second == value) return;
    // The old share must go while the old value is still there. With a sum of 100, an old share of
    // 30 and a new one of 50, the sum becomes 120; unsigned arithmetic may wrap around on the way.
    m_sum -= shareOf(found->first, found->second);
    found->second = std::move(value);
  }
  m_sum += shareOf(found->first, found->second);
  m_changed.emplace(key);
}

void PreferenceValues::remove(std::string_view key) {
  auto found = m_values.find(key);
  if (found == m_values.end()) return;
  m_sum -= shareOf(found->first, found->second);
  m_changed.emplace(key);
  m_values.erase(found);
}

void PreferenceValues::removeAll() {
  // Must come before clear, which takes away the keys.
  markAllAsChanged();
  m_values.clear();
  m_sum = 0;
}

void PreferenceValues::markAllAsChanged() {
  for (const auto& [key, value] : m_values) m_changed.insert(key);
}
