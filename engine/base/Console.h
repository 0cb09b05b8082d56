// The program's own log: every line goes to the standard error stream and to whoever subscribed.
#pragma once

#include <fmt/format.h>

#include <functional>
#include <string>

namespace Console {

enum class Kind { Information, Warning, Error, Assertion, Exception };

struct Message {
  Kind kind;
  std::string text;
  std::string stackTrace;
};

void write(Kind kind, const std::string& text);

template <class... A>
void information(fmt::format_string<A...> format, A&&... values) {
  write(Kind::Information, fmt::format(format, std::forward<A>(values)...));
}
template <class... A>
void warning(fmt::format_string<A...> format, A&&... values) {
  write(Kind::Warning, fmt::format(format, std::forward<A>(values)...));
}
template <class... A>
void error(fmt::format_string<A...> format, A&&... values) {
  write(Kind::Error, fmt::format(format, std::forward<A>(values)...));
}

// Called inside the logging call. What a subscriber logs itself is printed but not passed on, and
// its errors are swallowed: logging never fails.
using Subscriber = std::function<void(const Message&)>;
int subscribe(Subscriber subscriber);  // answers the number that ends it
void unsubscribe(int subscription);

}  // namespace Console
