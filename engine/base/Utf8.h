// Texts are UTF-8, but the game's rules count them in UTF-16 units: a Chinese character is one, an emoji two.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

std::size_t lengthOf(std::string_view text);
std::string cut(std::string_view text, std::size_t from, std::size_t count = std::string::npos);

// Between separators, empty parts included; none for an empty text.
std::vector<std::string> split(std::string_view text, char separator);

std::int32_t hashOf(std::string_view text);  // the same on every device, for file names

std::u16string toUtf16(std::string_view text);
std::string toUtf8(std::u16string_view text);

// Takes the first character off the text. What is no UTF-8 gives U+FFFD, byte by byte.
char32_t takeCharacter(std::string_view& text);
