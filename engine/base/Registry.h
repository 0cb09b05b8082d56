// All that the program knows of one kind, by name: component classes, graph actions, words of play scripts. Every file
// adds its own before `main` begins. A second one with the same name throws, and the program does not start.
#pragma once

#include <fmt/format.h>

#include <map>
#include <stdexcept>
#include <string>
#include <string_view>

template <class T>
class Registry {
 public:
  explicit Registry(const char* kind) : m_kind(kind) {}  // in the plural, for the error

  void add(const std::string& name, T one) {
    if (!m_byName.emplace(name, std::move(one)).second)
      throw std::logic_error(fmt::format("two {} are called \"{}\"", m_kind, name));
  }
  const T* find(std::string_view name) const {  // none if nothing has this name
    auto found = m_byName.find(name);
    return found == m_byName.end() ? nullptr : &found->second;
  }
  const std::map<std::string, T, std::less<>>& all() const { return m_byName; }

 private:
  const char* m_kind;
  std::map<std::string, T, std::less<>> m_byName;
};
