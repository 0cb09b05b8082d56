// Keeps an error inside one call, so that the game goes on.
#pragma once

#include <string>

class Entity;

// Logs the exception that is being handled, with what was running and where. If it came from a reference to nothing,
// the line names the fields of the entity that refer to nothing of that class.
void reportError(const char* during, const Entity* where);
void reportError(const char* during, const std::string& where);
std::string pathOf(const Entity* entity);

// Runs `call` and logs what it throws, with the path of `where`. True when it threw nothing.
template <class Call>
bool guarded(const char* during, const Entity* where, Call&& call) {
  try {
    call();
    return true;
  } catch (...) {
    reportError(during, where);
    return false;
  }
}
