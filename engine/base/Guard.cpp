/*
 * Logs the exception that is being handled, with what was going on and where. `problem` throws it
 * again to learn its type, so `reportError` must be called from within a catch block: without a
 * current exception the bare `throw` ends the program.
 */
#include "engine/base/Guard.h"

#include "engine/base/Console.h"
#include "engine/base/Ref.h"

namespace {

std::string problem(const Entity* where) {
  try {
    throw;
  } catch (const NoneRef& error) {
    // Only an entity can name its unset fields.
    std::string fields = where ? where->unsetFields(*error.wanted) : "";
    return fields.empty() ? error.what() : fmt::format("{} (not set: {})", error.what(), fields);
  } catch (const std::exception& error) {
    return error.what();
  } catch (...) {
    return "unknown error";
  }
}

void report(const std::string& what, const char* during, const std::string& where) {
  Console::write(Console::Kind::Exception, fmt::format("{} in {} of {}", what, during, where));
}

}  // namespace

void reportError(const char* during, const Entity* where) {
  report(problem(where), during, pathOf(where));
}

void reportError(const char* during, const std::string& where) {
  report(problem(nullptr), during, where);
}

std::string pathOf(const Entity* entity) {
  return entity ? entity->path() : "the engine";
}
