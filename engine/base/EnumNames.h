// Makes the table of names of a long enumeration, so that nobody has to write its members a second time.
//
//   const Names& names(G_DataType) {
//     static const Names table = namesOf<G_DataType, 0, 150>();
//     return table;
//   }
//
// Where several members have one number, the table has the first of them.
#pragma once

#include <algorithm>
#include <utility>

#include "engine/base/Names.h"

// The compiler writes "... values = {Colour::Red, Colour::Green, (Colour)7}]", with a number for a value without a name. One
// function for all values compiles much faster than one for each.
template <auto... values>
constexpr std::string_view enumValues() {
  std::string_view text = __PRETTY_FUNCTION__;
  text.remove_prefix(text.rfind("values = ") + sizeof("values = "));
  return text.substr(0, text.find_first_of("}>"));
}

template <class E, int first, int last>
Names namesOf() {
  static_assert(enumValues<E(last + 1)>().starts_with('('), "a member after the last has no name");
  std::string_view text = [&]<int... i>(std::integer_sequence<int, i...>) {
    return enumValues<E(first + i)...>();
  }
  (std::make_integer_sequence<int, last - first + 1>());
  std::vector<Names::Entry> entries;
  for (int value = first; value <= last; ++value) {
    std::string_view name = text.substr(0, text.find(','));
    text.remove_prefix(std::min(text.size(), name.size() + 2));
    if (!name.starts_with('('))
      entries.emplace_back(std::string(name.substr(name.rfind(':') + 1)).c_str(), value);
  }
  return Names(std::move(entries));
}
