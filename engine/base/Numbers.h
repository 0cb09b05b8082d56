// Numbers as text and back, with a point as separator in every locale.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// Blanks around the number are fine; anything else, or a number out of range, gives none.
std::optional<int> parseInt(std::string_view text);
std::optional<std::int64_t> parseLong(std::string_view text);
std::optional<float> parseFloat(std::string_view text);
std::optional<double> parseDouble(std::string_view text);
std::optional<bool> parseBool(std::string_view text);  // "true", "false", in any case, or 1 and 0

inline int toInt(std::string_view text, int otherwise) {
  return parseInt(text).value_or(otherwise);
}
inline float toFloat(std::string_view text, float otherwise) {
  return parseFloat(text).value_or(otherwise);
}

// The shortest decimal form that reads back: 6 for 6.0, 0.1 for 0.1.
std::string toText(int value);
std::string toText(std::int64_t value);
std::string toText(float value);
std::string toText(double value);
std::string toText(bool value);

int truncated(double value);     // toward zero, clamped to the range; not-a-number gives 0
int rounded(double value);       // halves to the even neighbour
int addSaturated(int a, int b);  // stops at the ends of the range

std::string_view trimmed(std::string_view text);
