// A value that the player keeps, with its home in the code.
//
//   Saved<int> plays{"PlaysCount", Store::Plain};      // 0 until something is saved
//
//   plays = plays + 1;
//
// A key belongs to one store and one kind of value for good: another `Saved` that says otherwise throws.
#pragma once

#include <string>

#include "engine/base/Dates.h"

enum class Store {
  Scrambled,  // bound to the device: what the player owns and has achieved
  Plain,      // settings
};

// Of int, float, bool, std::string or Date.
template <class T>
class Saved {
 public:
  Saved(std::string key, Store store, T otherwise = {});
  Saved(const Saved&) = default;

  T get() const;
  operator T() const { return get(); }
  Saved& operator=(const T& value);
  Saved& operator=(const Saved&) = delete;  // the value or the key? Say `a = b.get()`

  bool exists() const;

 private:
  std::string m_key;
  Store m_store;
  T m_otherwise;
};
