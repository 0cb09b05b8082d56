// A value that is still there at the next start of the game.
//
//   Saved<int> plays{"PlaysCount", Store::Plain};    // at the top of a .cpp file; 0 until something is saved
//
//   plays = plays + 1;
//
// A key has one store and one kind of value. Another `Saved` that gives it other ones throws.
#pragma once

#include <string>

#include "engine/base/Dates.h"

enum class Store {
  Scrambled,  // for what the player owns and has achieved
  Plain,      // for settings
};

// T is int, float, bool, std::string or Date.
template <class T>
class Saved {
 public:
  Saved(std::string key, Store store, T otherwise = {});
  Saved(const Saved&) = default;

  T get() const;
  operator T() const { return get(); }
  Saved& operator=(const T& value);
  Saved& operator=(const Saved&) = delete;  // to copy the value write `a = b.get()`

  bool exists() const;

 private:
  std::string m_key;
  Store m_store;
  T m_otherwise;
};
