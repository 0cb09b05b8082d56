#include "engine/base/Guard.h"

#include "engine/base/Console.h"
#include "engine/base/Ref.h"

void reportError(const char* during, const std::string& where) {
  std::string what = "unknown error";
  try {
    throw;
  } catch (const std::exception& error) {
    what = error.what();
  } catch (...) {
  }
  Console::write(Console::Kind::Exception, fmt::format("{} in {} of {}", what, during, where));
}

std::string pathOf(const Entity* entity) {
  return entity ? entity->path() : "the engine";
}
