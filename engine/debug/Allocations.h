// Counts how often this thread asks for memory, and tells who does. In steady play nobody should.
#pragma once

#include <string>
#include <vector>

namespace Allocations {

long count();

// While somebody watches, the callers are remembered.
void watch(bool on);
// "3x HeroLife::hurt < PlayerControl::OnHurt < ...", the most frequent first.
std::vector<std::string> callers();
void forgetCallers();

}  // namespace Allocations
