#include "engine/base/Console.h"

#include <execinfo.h>

#include <cstdio>
#include <cstdlib>
#include <map>
#include <unordered_map>
#include <utility>

#include "engine/base/Clock.h"
#include "engine/base/Recycled.h"

namespace Console {
namespace {

constexpr int kDeepestTrace = 32;
constexpr int kOwnCalls = 2;  // `stackTrace` and `write`

// A line that came in this frame or shortly before.
struct Recent {
  int frame;       // the last one with that line
  int inARow = 1;  // frames with that line
  int unwritten = 0;
};
constexpr int kWrittenInARow = 3;
constexpr int kSameRow = 2;  // frames from one to the next, since some frames have no fixed step

using Line = std::pair<Kind, RecycledText>;
std::map<Line, Recent, std::less<>, Recycling<std::pair<const Line, Recent>>> recentLines;

struct Subscription {
  Subscriber subscriber;
  Traces traces;
};
std::map<int, Subscription> subscriptions;
int lastSubscription = 0;
bool passingOn = false;
Kind leastPrinted = Kind::Information;

// To look it up takes long, and the same places write again and again.
const std::string& nameOf(void* call) {
  static std::unordered_map<void*, std::string> known;
  auto [place, isNew] = known.try_emplace(call);
  if (!isNew) return place->second;
  if (char** name = backtrace_symbols(&call, 1)) {
    place->second = *name;
    std::free(name);
  }
  return place->second;
}

std::string stackTrace() {
  void* calls[kDeepestTrace];
  int count = backtrace(calls, kDeepestTrace);
  std::string trace;
  for (int i = kOwnCalls; i < count; ++i) trace.append(nameOf(calls[i])).append("\n");
  return trace;
}

// Counts the line, and answers whether it should not be written.
bool isRepeated(Kind kind, const std::string& text) {
  auto [line, isNew] = recentLines.try_emplace({kind, RecycledText(text)}, Recent{Clock::frame()});
  Recent& recent = line->second;
  if (!isNew && std::exchange(recent.frame, Clock::frame()) != Clock::frame()) ++recent.inARow;
  if (recent.inARow <= kWrittenInARow) return false;
  ++recent.unwritten;
  return true;
}

template <class IsOver>
void tellRepeated(IsOver isOver) {
  std::vector<std::string> counts;
  std::erase_if(recentLines, [&](const auto& entry) {
    const auto& [line, recent] = entry;
    if (!isOver(recent)) return false;
    if (recent.unwritten) counts.push_back(fmt::format("repeated {}x: {}", recent.unwritten, line.second));
    return true;
  });
  for (const std::string& count : counts) information("{}", count);
}

}  // namespace

const char* label(Kind kind) {
  constexpr const char* kLabels[] = {"", "warning: ", "error: ", "assertion: ", "exception: "};
  return kLabels[int(kind)];
}

void write(Kind kind, const std::string& text, std::string_view stamp) {
  if (isRepeated(kind, text)) return;
  if (kind >= leastPrinted)
    std::fprintf(stderr, "%s%s%.*s\n", label(kind), text.c_str(), int(stamp.size()), stamp.data());
  if (passingOn || subscriptions.empty()) return;
  passingOn = true;
  Message message{kind, text + std::string(stamp), {}};
  auto listening = subscriptions;  // a subscriber may end itself
  for (auto& [number, subscription] : listening) {
    if (subscription.traces == Traces::Wanted && message.stackTrace.empty())
      message.stackTrace = stackTrace();
    try {
      if (subscriptions.count(number)) subscription.subscriber(message);
    } catch (...) {
    }
  }
  passingOn = false;
}

int subscribe(Subscriber subscriber, Traces traces) {
  subscriptions[++lastSubscription] = {std::move(subscriber), traces};
  return lastSubscription;
}

void unsubscribe(int subscription) {
  subscriptions.erase(subscription);
}

void printFrom(Kind least) {
  leastPrinted = least;
}

void endFrame() {
  tellRepeated([](const Recent& recent) { return Clock::frame() - recent.frame >= kSameRow; });
}

void endGame() {
  tellRepeated([](const Recent&) { return true; });
  recentLines.clear();
}

}  // namespace Console
