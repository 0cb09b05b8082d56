// Turns numbers into texts and back. The decimal separator is a point on every device.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// There may be blanks around the number. Anything else, or a number out of range, gives none.
std::optional<int> parseInt(std::string_view text);
std::optional<std::int64_t> parseLong(std::string_view text);
std::optional<float> parseFloat(std::string_view text);
std::optional<double> parseDouble(std::string_view text);
std::optional<bool> parseBool(std::string_view text);  // "true", "TRUE", "1"; "false", "False", "0"

inline int toInt(std::string_view text, int otherwise) {
  return parseInt(text).value_or(otherwise);
}
inline float toFloat(std::string_view text, float otherwise) {
  return parseFloat(text).value_or(otherwise);
}

// The shortest text that reads as the same number: "6", "0.1".
std::string toText(int value);
std::string toText(std::int64_t value);
std::string toText(float value);
std::string toText(double value);
std::string toText(bool value);

int truncated(double value);     // toward zero, and to the end of the range; 0 for what is no number
int rounded(double value);       // halves go to the even neighbour
int addSaturated(int a, int b);  // stops at the ends of the range

std::string_view trimmed(std::string_view text);
