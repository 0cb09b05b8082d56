// The names of an enumeration as the compiler knows them, for those too long to be listed twice.
//
//   const Names& names(G_DataType) {
//     static const Names table = namesOf<G_DataType, 0, 150>();
//     return table;
//   }
//
// Of several names with one number it knows the first.
#pragma once

#include <utility>

#include "engine/base/Names.h"

// Reads "... = Colour::Red]" or "... = (Colour)7]", which has no name.
template <auto value>
constexpr std::string_view enumName() {
  std::string_view text = __PRETTY_FUNCTION__;
  text = text.substr(0, text.find_first_of(";]"));
  text.remove_prefix(text.rfind("value = ") + sizeof("value = ") - 1);
  return text.front() == '(' ? std::string_view() : text.substr(text.rfind(':') + 1);
}

template <class E, int first, int last>
Names namesOf() {
  std::vector<Names::Entry> entries;
  auto add = [&](std::string_view name, E value) {
    if (!name.empty()) entries.emplace_back(std::string(name).c_str(), value);
  };
  [&]<int... i>(std::integer_sequence<int, i...>) {
    (add(enumName<E(first + i)>(), E(first + i)), ...);
  }
  (std::make_integer_sequence<int, last - first + 1>());
  return Names(std::move(entries));
}
