// Descriptions by their names. Content could mean only one of two that share theirs, so that is an error.
#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/base/Console.h"

template <class Described>
std::map<std::string, const Described*, std::less<>> byName(const std::vector<const Described*>& all) {
  std::map<std::string, const Described*, std::less<>> found;
  for (const Described* one : all)
    if (!found.emplace(one->name(), one).second) Console::error("There are two classes {}", one->name());
  return found;
}
