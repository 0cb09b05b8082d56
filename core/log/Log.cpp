/*
 * Passes a message to `Console` only if the bit of its level is set in one shared mask. The mask
 * starts empty where NDEBUG is defined and full elsewhere.
 */
#include "core/log/Log.h"

#include "engine/base/Console.h"
#include "engine/base/Global.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class Log::description = Class::of<Log>("Log");

namespace {

#ifdef NDEBUG
constexpr int kAtStart = PrintLogLevel::NONE;
#else
constexpr int kAtStart = PrintLogLevel::ALL;
#endif
Global<int> shown{kAtStart};

}  // namespace

// Replaces the whole mask. With 2 | 4 = 6, warnings and errors pass, while `d` stays silent
// because 6 & 1 is 0.
void Log::SetPrintLogTypes(int types) {
  *shown = types;
}
void Log::d(std::string_view msg) {
  if (*shown & PrintLogLevel::Debug) Console::information("{}", msg);
}
void Log::w(std::string_view msg) {
  if (*shown & PrintLogLevel::Warining) Console::warning("{}", msg);
}
void Log::e(std::string_view msg) {
  if (*shown & PrintLogLevel::Error) Console::error("{}", msg);
}
void Log::e(const std::exception& ex) {
  e(ex.what());
}

void Log::onCreated() {
  object().keepAcrossScenes();
}
