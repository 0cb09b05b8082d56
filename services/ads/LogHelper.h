// The log of the advertisements, for testers. Players' builds write nothing here but errors with a format.
#pragma once

#include <fmt/format.h>

#include "engine/base/Global.h"

struct LogHelper {
  static inline Global<bool> openLog, useSDKLog;  // the second one sends the lines to the device

  static void logI(const std::string& message) { write(message, false, *openLog); }
  template <class A, class... More>
  static void logI(fmt::format_string<A, More...> format, A&& value, More&&... more) {
    if (*openLog) logI(fmt::format(format, std::forward<A>(value), std::forward<More>(more)...));
  }
  static void logE(const std::string& message) { write(message, true, *openLog); }
  template <class A, class... More>
  static void logE(fmt::format_string<A, More...> format, A&& value, More&&... more) {
    write(fmt::format(format, std::forward<A>(value), std::forward<More>(more)...), true, true);
  }

 private:
  static void write(const std::string& message, bool isError, bool isOpen);
};
