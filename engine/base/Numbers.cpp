/*
 * Converts through std::from_chars and std::to_chars, which ignore the locale, with one shared
 * template for reading and two for printing. The conversions from double to int all end in
 * `truncated`, which clamps before it casts, because casting a double outside the range of int is
 * undefined.
 */
#include "engine/base/Numbers.h"

#include <charconv>
#include <cmath>
#include <limits>

namespace {

template <class T>
std::optional<T> parse(std::string_view text) {
  text = trimmed(text);
  // from_chars accepts no leading plus, so "+5" is read as "5". "+-5" keeps its plus and therefore
  // fails.
  if (text.size() > 1 && text[0] == '+' && text[1] != '-') text.remove_prefix(1);
  T value{};
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  // The whole text must be used up: "12px" stops at the "p" and gives none.
  if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
  if constexpr (std::is_floating_point_v<T>)
    if (!std::isfinite(value)) return std::nullopt;  // "nan" and "inf" are no numbers to the game
  return value;
}

template <class T>
std::string print(T value) {
  char digits[64];
  return {digits, std::to_chars(digits, digits + sizeof digits, value).ptr};
}

template <class T>
std::string printReal(T value) {
  // Only very large and very small numbers get an exponent.
  bool plain = value == 0 || (std::abs(value) >= T(1e-5) && std::abs(value) < T(1e15));
  if (!plain) return print(value);
  char digits[64];
  // Without the fixed format to_chars picks the shorter notation, and 100000 would become "1e+05".
  return {digits, std::to_chars(digits, digits + sizeof digits, value, std::chars_format::fixed).ptr};
}

// `lower` must consist of small letters. Setting bit 0x20 turns 'T' (0x54) into 't' (0x74) and
// leaves small letters as they are.
bool equalsIgnoringCase(std::string_view text, std::string_view lower) {
  if (text.size() != lower.size()) return false;
  for (std::size_t i = 0; i < text.size(); ++i)
    if ((text[i] | 0x20) != lower[i]) return false;
  return true;
}

}  // namespace

std::optional<int> parseInt(std::string_view text) {
  return parse<int>(text);
}
std::optional<std::int64_t> parseLong(std::string_view text) {
  return parse<std::int64_t>(text);
}
std::optional<float> parseFloat(std::string_view text) {
  return parse<float>(text);
}
std::optional<double> parseDouble(std::string_view text) {
  return parse<double>(text);
}

std::optional<bool> parseBool(std::string_view text) {
  text = trimmed(text);
  if (text == "1" || equalsIgnoringCase(text, "true")) return true;
  if (text == "0" || equalsIgnoringCase(text, "false")) return false;
  return std::nullopt;
}

std::string toText(int value) {
  return print(value);
}
std::string toText(std::int64_t value) {
  return print(value);
}
std::string toText(float value) {
  return printReal(value);
}
std::string toText(double value) {
  return printReal(value);
}
std::string toText(bool value) {
  return value ? "true" : "false";
}

int truncated(double value) {
  using Limits = std::numeric_limits<int>;
  // NaN fails both comparisons below and would reach the cast.
  if (std::isnan(value)) return 0;
  if (value <= Limits::min()) return Limits::min();
  if (value >= Limits::max()) return Limits::max();
  return static_cast<int>(value);
}

int rounded(double value) {
  return truncated(std::nearbyint(value));
}

int addSaturated(int a, int b) {
  // A double holds the sum of two ints exactly, so 2147483647 + 1 arrives as 2147483648.0 and is
  // clamped to 2147483647.
  return truncated(double(a) + double(b));
}

std::string_view trimmed(std::string_view text) {
  constexpr std::string_view kBlanks = " \t\r\n";
  std::size_t first = text.find_first_not_of(kBlanks);
  // For a text of blanks only, substr would throw at npos.
  if (first == std::string_view::npos) return {};
  return text.substr(first, text.find_last_not_of(kBlanks) - first + 1);
}
