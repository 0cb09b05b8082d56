// The border at which an error ends one call and not the game.
#pragma once

#include <string>

class Entity;

// Logs the exception being handled, with what was running and where.
void reportError(const char* during, const std::string& where);
std::string pathOf(const Entity* entity);

// Runs `call`; what it throws is logged with the path of `where`. True when nothing was thrown.
template <class Call>
bool guarded(const char* during, const Entity* where, Call&& call) {
  try {
    call();
    return true;
  } catch (...) {
    reportError(during, pathOf(where));
    return false;
  }
}
