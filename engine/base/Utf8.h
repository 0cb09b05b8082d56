// Texts are UTF-8, but the rules of the game count their length in UTF-16 units: a Chinese character is one unit, an
// emoji is two.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

std::size_t lengthOf(std::string_view text);
std::string cut(std::string_view text, std::size_t from, std::size_t count = std::string::npos);

// The parts between the separators, empty ones included. An empty text has no parts.
std::vector<std::string> split(std::string_view text, char separator);

std::int32_t hashOf(std::string_view text);  // the same on every device, so that it can stand in file names

std::u16string toUtf16(std::string_view text);
std::string toUtf8(std::u16string_view text);

// Removes the first character from the text and answers it. Each byte that is no UTF-8 gives U+FFFD.
char32_t takeCharacter(std::string_view& text);
