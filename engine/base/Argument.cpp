/*
 * Turns text into a value of the kind an operation expects and says whether that worked. Text that
 * is no bool, int or float leaves the argument as it was, because store() assigns only a parsed
 * value.
 */
#include "engine/base/Argument.h"

#include "engine/base/Numbers.h"

namespace {

template <class T>
bool store(const std::optional<T>& parsed, Argument& argument) {
  if (parsed) argument = *parsed;
  return parsed.has_value();
}

}  // namespace

bool parseArgument(ArgumentKind kind, const std::string& text, Argument& argument) {
  switch (kind) {
    case ArgumentKind::None:
      argument = {};
      return trimmed(text).empty();
    case ArgumentKind::Bool:
      return store(parseBool(text), argument);
    case ArgumentKind::Int:
      return store(parseInt(text), argument);
    case ArgumentKind::Float:
      return store(parseFloat(text), argument);
    case ArgumentKind::Text:
      argument = text;
      return true;
    // Maps and objects cannot be written as text.
    default:
      return false;
  }
}
