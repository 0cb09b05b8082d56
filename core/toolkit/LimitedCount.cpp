/*
 * Cuts a count to its limit and keeps the lines already reported in a set that all callers share.
 */
#include "core/toolkit/LimitedCount.h"

#include <algorithm>
#include <set>

#include "engine/base/Console.h"
#include "engine/base/Global.h"

namespace {

Global<std::set<std::string>> toldCounts;

}  // namespace

int limitedCount(int count, int most, std::string_view what, std::string_view whose) {
  if (count <= most) return std::max(count, 0);
  std::string line = fmt::format("{} asks for {} {}, and gets {}", whose, count, what, most);
  // The whole line is the key, so a different count or owner is reported again.
  if (toldCounts->insert(line).second) Console::error("{}", line);
  return most;
}
