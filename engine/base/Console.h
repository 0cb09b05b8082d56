// The program's own log, for what a developer must mend. Every line goes to the standard error stream and to all
// subscribers. A player's game keeps it in a file, see `LogFile`.
//
// A line that comes in every frame is only counted from the fourth frame on. When it has ceased, another line tells how
// often it came.
#pragma once

#include <fmt/format.h>

#include <functional>
#include <string>

namespace Console {

enum class Kind { Information, Warning, Error, Assertion, Exception };

const char* label(Kind kind);  // "warning: " and so on; empty for information

struct Message {
  Kind kind;
  std::string text;
  std::string stackTrace;  // for those who subscribed to it
};

// The stamp, such as the time, stands behind the text. Lines that differ only in their stamps are the same.
void write(Kind kind, const std::string& text, std::string_view stamp = {});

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

// A subscriber is called inside the logging call. What it logs itself is printed, but goes to no subscriber. What it
// throws is ignored, so that logging never fails.
using Subscriber = std::function<void(const Message&)>;
enum class Traces { None, Wanted };  // to find one takes far longer than to write the line
int subscribe(Subscriber subscriber, Traces traces = Traces::None);  // answers the number for `unsubscribe`
void unsubscribe(int subscription);

// The standard error stream then gets only lines of this kind and of graver ones. Subscribers still hear all.
void printFrom(Kind least);

// The engine calls these.
void endFrame();
void endGame();

}  // namespace Console
