#include "engine/debug/Allocations.h"

#include <cxxabi.h>
#include <dlfcn.h>
#include <execinfo.h>

#include <cstdlib>
#include <new>

namespace {

constexpr int kDeepest = 32, kOwnCalls = 2;  // `remember` and `operator new`
constexpr int kShown = 6;                    // calls with names, for each place

constinit thread_local long allocations = 0;
constinit thread_local bool isWatching = false;
using Calls = std::vector<void*>;
std::map<Calls, int> places;  // by the calls that lead there

[[maybe_unused, gnu::noinline]] void remember() {
  long before = allocations;
  isWatching = false;
  void* calls[kDeepest];
  int count = backtrace(calls, kDeepest);
  ++places[Calls(calls + std::min(kOwnCalls, count), calls + count)];
  isWatching = true;
  allocations = before;  // its own do not count
}

// "PlayerAction::SetState"; empty for what is not ours or has no name.
std::string nameOf(void* call) {
  Dl_info found{};
  if (!dladdr(call, &found) || !found.dli_sname) return {};
  std::unique_ptr<char, void (*)(void*)> name(
      abi::__cxa_demangle(found.dli_sname, nullptr, nullptr, nullptr), std::free);
  std::string text = name ? name.get() : "";
  bool isLibrary = text.find("std::") < text.find('(') || text.starts_with("operator");
  return isLibrary ? "" : text.substr(0, text.find('('));
}

std::string describe(const Calls& calls) {
  std::string text;
  int shown = 0;
  for (void* call : calls)
    if (std::string name = nameOf(call); !name.empty() && ++shown <= kShown)
      text.append(text.empty() ? "" : " < ").append(name);
  return text;
}

}  // namespace

long Allocations::count() {
  return allocations;
}

void Allocations::watch(bool on) {
  isWatching = on;
}

void Allocations::forgetCallers() {
  places.clear();
}

std::vector<std::string> Allocations::callers() {
  std::map<std::string, int> byName;
  for (const auto& [calls, count] : places) byName[describe(calls)] += count;
  std::vector<std::pair<int, std::string>> sorted;
  for (const auto& [name, count] : byName) sorted.emplace_back(count, name);
  std::ranges::sort(sorted, std::greater());
  std::vector<std::string> lines;
  for (const auto& [count, name] : sorted) lines.push_back(fmt::format("{}x {}", count, name));
  return lines;
}

#ifndef __SANITIZE_ADDRESS__  // which looks after memory itself

// Inside other functions the compiler would take them for a mistake.
[[gnu::noinline]] void* operator new(std::size_t size) {
  ++allocations;
  if (isWatching) remember();
  if (void* memory = std::malloc(size)) return memory;
  throw std::bad_alloc();
}
[[gnu::noinline]] void operator delete(void* memory) noexcept {
  std::free(memory);
}
[[gnu::noinline]] void operator delete(void* memory, std::size_t) noexcept {
  std::free(memory);
}

#endif
