// Serves the lines of the core services that testers and support know by their words. All other lines go to `Console`.
//
//   Log::SetPrintLogTypes(PrintLogLevel::Warining | PrintLogLevel::Error);
//
// Players' builds write nothing here until a `DebugLogClose` switches it on; all other builds write everything.
#pragma once

#include "engine/scene/Component.h"

struct PrintLogLevel {
  enum Bits : int { NONE = 0, Debug = 1, Warining = 2, Error = 4, ALL = 7 };
};

class Log : public Component {
 public:
  static const Class description;

  static void SetPrintLogTypes(int types);
  static void d(std::string_view msg);
  static void w(std::string_view msg);
  static void e(std::string_view msg);
  static void e(const std::exception& ex);

  void onCreated() override;
};
