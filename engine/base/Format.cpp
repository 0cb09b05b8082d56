/*
 * Puts values into the numbered places of a pattern. `fillIn` goes from brace to brace, `filled`
 * splits a place into index and form, and `inForm` writes the value in that form. Numbers are
 * rounded as strings of decimal digits. A place that cannot be filled travels back as none, and
 * then the whole pattern is returned unchanged.
 */
#include "engine/base/Format.h"

#include <set>

#include "engine/base/Console.h"

namespace {

struct Decimal {
  bool isNegative;
  std::string whole, fraction;
};

// Rounds the decimal digits: 1.005 gives 1.01, although its binary form is a little smaller.
Decimal roundedTo(std::size_t decimals, std::string digits) {
  // The steps below understand only a sign, digits and a point, so an exponent is written out
  // first.
  if (digits.find('e') != digits.npos) digits = fmt::format("{:.20f}", *parseDouble(digits));
  bool isNegative = digits[0] == '-';
  if (isNegative) digits.erase(0, 1);
  std::size_t point = std::min(digits.find('.'), digits.size());
  std::string fraction = digits.substr(std::min(point + 1, digits.size()));
  // One digit more than wanted, because that digit decides the rounding.
  fraction.resize(std::max(fraction.size(), decimals + 1), '0');
  bool isUp = fraction[decimals] >= '5';

  // The zero in front takes the carry. 9.99 with one decimal is "099"; rounding up raises the last
  // digit that is no 9 and gives "100", which is read as 10.0.
  std::string all = "0" + digits.substr(0, point) + fraction.substr(0, decimals);
  if (isUp) {
    std::size_t last = all.find_last_not_of('9');
    ++all[last];
    std::fill(all.begin() + last + 1, all.end(), '0');
  }
  std::size_t wholeSize = all.size() - decimals;
  // Drops the zeros in front but keeps one digit, so 0.4 without decimals is "0".
  std::size_t first = std::min(all.find_first_not_of('0'), wholeSize - 1);
  // What was rounded to nothing loses its minus: -0.4 gives "0".
  isNegative = isNegative && all.find_first_not_of('0') != all.npos;
  return {isNegative, all.substr(first, wholeSize - first), all.substr(wholeSize)};
}

// The minus does not count as a digit: -5 with two digits is "-05".
std::string padded(const Decimal& number, std::size_t atLeast) {
  std::string zeros(atLeast - std::min(atLeast, number.whole.size()), '0');
  return (number.isNegative ? "-" : "") + zeros + number.whole;
}

std::string grouped(const Decimal& number) {
  std::string text = number.whole;
  // Goes from the right and stops with three digits or fewer left, so no comma stands in front:
  // 1234567 becomes "1,234,567".
  for (std::size_t at = text.size(); at > 3;) text.insert(at -= 3, 1, ',');
  if (number.isNegative) text.insert(0, 1, '-');
  return number.fraction.empty() ? text : text + "." + number.fraction;
}

std::optional<std::string> inForm(const Filling& value, std::string_view form) {
  constexpr int kMostDigits = 30;
  if (form.empty() || value.kind == Filling::Kind::Text) return value.text;
  if (!std::isdigit(static_cast<unsigned char>(value.text.back()))) return value.text;  // no finite number
  if (form.find_first_not_of('0') == form.npos) return padded(roundedTo(0, value.text), form.size());
  int count = toInt(form.substr(1), -1);
  if (count < 0 || count > kMostDigits) return std::nullopt;
  if (form[0] == 'N') return grouped(roundedTo(count, value.text));
  // A real number has no D form, even when its value is whole.
  bool isWhole = (form[0] == 'D' || form[0] == 'd') && value.kind == Filling::Kind::Whole;
  return isWhole ? std::optional(padded(roundedTo(0, value.text), count)) : std::nullopt;
}

// The text between two braces: "0" or "0:D2".
std::optional<std::string> filled(std::string_view place, std::initializer_list<Filling> values) {
  std::size_t colon = std::min(place.find(':'), place.size());
  int index = toInt(place.substr(0, colon), -1);
  bool hasForm = colon < place.size();
  // "{0:}" is refused here, because `inForm` would take the empty form for plain text.
  if (index < 0 || index >= int(values.size()) || (hasForm && colon + 1 == place.size())) return std::nullopt;
  return inForm(values.begin()[index], hasForm ? place.substr(colon + 1) : "");
}

void warnOnce(std::string_view pattern) {
  static std::set<std::string, std::less<>> known;
  if (known.emplace(pattern).second) Console::warning("\"{}\" has a place that cannot be filled", pattern);
}

}  // namespace

std::string fillIn(std::string_view pattern, std::initializer_list<Filling> values) {
  std::string text;
  for (std::string_view rest = pattern;;) {
    // The closing brace is looked for only after the opening one, so a lone "}" before it is plain
    // text.
    std::size_t open = rest.find('{'), close = rest.find('}', std::min(open, rest.size()));
    text += rest.substr(0, open);
    if (open == rest.npos) return text;
    auto value = close == rest.npos ? std::nullopt : filled(rest.substr(open + 1, close - open - 1), values);
    if (!value) {
      warnOnce(pattern);
      return std::string(pattern);
    }
    // An inserted value is not searched again, so braces in it stay as they are.
    text += *value;
    rest.remove_prefix(close + 1);
  }
}
