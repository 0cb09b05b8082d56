#include "engine/base/Console.h"

#include <execinfo.h>

#include <cstdio>
#include <cstdlib>
#include <map>

namespace Console {
namespace {

constexpr int kDeepestTrace = 32;
constexpr int kOwnCalls = 2;  // stackTrace and write

std::map<int, Subscriber> subscribers;
int lastSubscription = 0;
bool passingOn = false;

const char* label(Kind kind) {
  switch (kind) {
    case Kind::Information:
      return "";
    case Kind::Warning:
      return "warning: ";
    case Kind::Error:
      return "error: ";
    case Kind::Assertion:
      return "assertion: ";
    case Kind::Exception:
      return "exception: ";
  }
  return "";
}

std::string stackTrace() {
  void* calls[kDeepestTrace];
  int count = backtrace(calls, kDeepestTrace);
  char** names = backtrace_symbols(calls, count);
  std::string trace;
  for (int i = kOwnCalls; names && i < count; ++i) trace.append(names[i]).append("\n");
  std::free(names);
  return trace;
}

}  // namespace

void write(Kind kind, const std::string& text) {
  std::fprintf(stderr, "%s%s\n", label(kind), text.c_str());
  if (passingOn || subscribers.empty()) return;
  passingOn = true;
  Message message{kind, text, stackTrace()};
  auto listening = subscribers;  // a subscriber may end itself
  for (auto& [number, subscriber] : listening) {
    try {
      if (subscribers.count(number)) subscriber(message);
    } catch (...) {
    }
  }
  passingOn = false;
}

int subscribe(Subscriber subscriber) {
  subscribers[++lastSubscription] = std::move(subscriber);
  return lastSubscription;
}

void unsubscribe(int subscription) {
  subscribers.erase(subscription);
}

}  // namespace Console
