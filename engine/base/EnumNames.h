// Makes the table of names of a long enumeration, so that nobody has to write its members a second time.
//
//   const Names& names(G_DataType) {
//     static const Names table = namesOf<G_DataType, 0, 150>();
//     return table;
//   }
//
// Where several members have one number, the table has the first of them.
#pragma once

#include <utility>

#include "engine/base/Names.h"

// The compiler writes "... = Colour::Red]", or "... = (Colour)7]" for a number without a name.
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
