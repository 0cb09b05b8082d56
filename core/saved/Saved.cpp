/*
 * Reads and writes typed values by key, either plainly in Preferences or scrambled through
 * PlayerUtils. The constructor claims the key for one store and type. Reading and assigning go to
 * the store each time, so two objects with the same key see the same value. A bool travels as an
 * int and a date as text.
 */
#include "core/saved/Saved.h"

#include <typeindex>

#include "core/saved/PlayerUtils.h"
#include "engine/base/Numbers.h"
#include "engine/storage/Preferences.h"

namespace {

constexpr const char* kMoment = "yyyy-M-d H:m:s";

void claim(const std::string& key, Store store, std::type_index type) {
  // Made at the first call, so it is ready for global Saved objects, in whatever order their files
  // construct them. A second int under "PlaysCount" in the same store passes, but a bool there
  // throws.
  static std::map<std::string, std::pair<Store, std::type_index>> claims;
  if (claims.try_emplace(key, store, type).first->second != std::pair(store, type))
    throw std::logic_error("\"" + key + "\" is already saved in another store or as another kind of value");
}

// One store holds a moment as a number of ticks, the other one as "2024-3-7 9:5:3".
std::optional<Date> readDate(Store store, const std::string& text) {
  if (store == Store::Scrambled) return Date::parse(text);
  auto ticks = parseLong(text);
  return ticks ? std::optional<Date>(*ticks) : std::nullopt;
}

template <class T>
T read(Store store, const std::string& key, const T& otherwise) {
  bool isPlain = store == Store::Plain;
  // Only 1 counts as true; a default of true is passed down as 1.
  if constexpr (std::is_same_v<T, bool>)
    return read<int>(store, key, otherwise) == 1;
  else if constexpr (std::is_same_v<T, Date>)
    return readDate(store, read<std::string>(store, key, "")).value_or(otherwise);
  else if constexpr (std::is_same_v<T, int>)
    return isPlain ? Preferences::getInt(key, otherwise) : PlayerUtils::GetInt(key, otherwise);
  else if constexpr (std::is_same_v<T, float>)
    return isPlain ? Preferences::getFloat(key, otherwise) : PlayerUtils::GetFloat(key, otherwise);
  else
    return isPlain ? Preferences::getText(key, otherwise) : PlayerUtils::GetString(key, otherwise);
}

template <class T>
void write(Store store, const std::string& key, const T& value) {
  // bool and Date are converted before the store is looked at, since PlayerUtils::Save takes only
  // text, int and float.
  if constexpr (std::is_same_v<T, bool>)
    write<int>(store, key, value);
  else if constexpr (std::is_same_v<T, Date>)
    write(store, key, store == Store::Plain ? toText(value.ticks()) : value.text(kMoment));
  else if (store == Store::Scrambled)
    PlayerUtils::Save(key, value);
  else if constexpr (std::is_same_v<T, int>)
    Preferences::setInt(key, value);
  else if constexpr (std::is_same_v<T, float>)
    Preferences::setFloat(key, value);
  else
    Preferences::setText(key, value);
}

}  // namespace

template <class T>
Saved<T>::Saved(std::string key, Store store, T otherwise)
    : m_key(std::move(key)), m_store(store), m_otherwise(std::move(otherwise)) {
  claim(m_key, m_store, typeid(T));
}

template <class T>
T Saved<T>::get() const {
  return read(m_store, m_key, m_otherwise);
}

template <class T>
Saved<T>& Saved<T>::operator=(const T& value) {
  write(m_store, m_key, value);
  return *this;
}

template <class T>
bool Saved<T>::exists() const {
  return m_store == Store::Plain ? Preferences::has(m_key) : PlayerUtils::HasKey(m_key);
}

// The bodies stand in this file, so a further type needs a line here or its use does not link.
// read and write must be able to handle it, too.
template class Saved<int>;
template class Saved<float>;
template class Saved<bool>;
template class Saved<std::string>;
template class Saved<Date>;
