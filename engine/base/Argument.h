// The argument of an operation that is called by name.
#pragma once

#include <map>
#include <string>
#include <variant>

#include "engine/base/Ref.h"

class Object;

using TextMap = std::map<std::string, std::string>;
using Argument = std::variant<std::monostate, bool, int, float, std::string, TextMap, Ref<Object>>;

enum class ArgumentKind { None, Bool, Int, Float, Text, TextMap, Object };  // in the order of `Argument`

inline ArgumentKind kindOf(const Argument& argument) {
  return static_cast<ArgumentKind>(argument.index());
}

// Reads a constant of content. False when the text is no value of that kind.
bool parseArgument(ArgumentKind kind, const std::string& text, Argument& argument);
