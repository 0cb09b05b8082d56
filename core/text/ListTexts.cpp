/*
 * Cuts a text at a separator and reads one part as a number; a text with two separators is cut by
 * the outer one first.
 */
#include "core/text/ListTexts.h"

#include <algorithm>

#include "engine/base/Numbers.h"
#include "engine/base/Utf8.h"

std::string GameHelper::SplitByIndex(const std::string& st, int index, char c) {
  std::vector<std::string> parts = split(st, c);
  // Of three parts, index 5 takes the last and -1 the first.
  return parts.empty() ? "" : parts[std::clamp(index, 0, int(parts.size()) - 1)];
}

int GameHelper::getIntFromString(const std::string& data, int level, int, char c) {
  return toInt(SplitByIndex(data, level, c), -1);
}

int GameHelper::getIntFromString(const std::string& data, int level, int index, char typeC, char levelC) {
  return getIntFromString(SplitByIndex(data, index, typeC), level, index, levelC);
}
