/*
 * Compares, converts and formats texts without keeping any state of its own. Whatever ignores case
 * goes through `lowerCase`: comparing, sorting and the search for names of enumerations. The
 * numbers take their separators from `ConfigParams` at each call, so a change there shows in the
 * next text.
 */
#include "core/text/StringUtil.h"

#include <charconv>

#include "core/saved/ConfigParams.h"
#include "engine/base/Numbers.h"
#include "engine/base/Utf8.h"

namespace {

// Changes A to Z only. The bytes of other UTF-8 characters are all 0x80 or higher and stay as they
// are.
std::string lowerCase(std::string_view text) {
  std::string lower(text);
  for (char& letter : lower)
    if (letter >= 'A' && letter <= 'Z') letter += 'a' - 'A';
  return lower;
}

// All digits of the number, without an exponent.
std::string plainDigits(float number) {
  // Even the smallest float, about 1e-45, needs fewer than 50 characters without an exponent, so
  // 64 are enough.
  char digits[64];
  return {digits, std::to_chars(digits, std::end(digits), number, std::chars_format::fixed).ptr};
}

}  // namespace

// The result is 0 or 1 and gives no order, so it cannot serve for sorting.
int StringUtil::Compare(std::string_view str1, std::string_view str2, bool ignoreCase) {
  return ignoreCase ? lowerCase(str1) != lowerCase(str2) : str1 != str2;
}

std::string StringUtil::ASCIIGetBytes(std::string_view text) {
  std::string bytes;
  while (!text.empty()) {
    // Takes the character off the front of `text`, which is what ends the loop.
    char32_t character = takeCharacter(text);
    // A character of two UTF-16 units counts as two.
    bytes.append(character > 0xffff ? 2 : 1, character < 0x80 ? char(character) : '?');
  }
  return bytes;
}

std::string StringUtil::ASCIIGetString(std::string bytes) {
  // The byte must be unsigned: where `char` is signed, no value would reach 0x80.
  std::replace_if(
      bytes.begin(), bytes.end(), [](unsigned char byte) { return byte >= 0x80; }, '?');
  return bytes;
}

std::string StringUtil::GetTimeNow() {
  return FromDateToString(Date::now());
}
std::string StringUtil::FromDateToString(const Date& date) {
  return date.text("d/M/yyyy");
}

Date StringUtil::FromStringToDate(std::string_view text) {
  std::vector<std::string> parts = split(text, '/');
  if (parts.size() != 3) return Date();
  auto number = [&](int part) { return parseInt(parts[part]).value_or(-1); };
  // The text has the day first and `Date` wants the year first: "7/3/2024" becomes Date(2024, 3,
  // 7).
  return Date(number(2), number(1), number(0));
}

std::string StringUtil::FormatNumbers(int number) {
  const std::string& separator = ConfigParams::Instance().thousandsSeparator;
  // Groups after the first keep their zeros: 1005000 splits into 1, 5 and 0 and gives "1,005,000".
  auto group = [&](int digits) { return fmt::format("{}{:03}", separator, digits); };
  if (number < 1'000) return toText(number);
  if (number < 1'000'000) return toText(number / 1'000) + group(number % 1'000);
  return toText(number / 1'000'000) + group(number / 1'000 % 1'000) + group(number % 1'000);
}

std::string StringUtil::FormatNumbers(float number) {
  // Arithmetic would cut 1.3 to 1.29, since its float is a little smaller.
  std::string digits = plainDigits(number);
  // Without a point `find` gives the largest possible number; the size instead makes the whole
  // text the integer part.
  std::size_t point = std::min(digits.find('.'), digits.size());
  std::string decimals = point < digits.size() ? digits.substr(point + 1) : "";
  // Cuts or fills to two digits and does not round: 1.999 gives "1.99", 2.5 gives "2.50" and 5
  // gives "5.00".
  decimals.resize(2, '0');
  return digits.substr(0, point) + ConfigParams::Instance().decimalSeparator + decimals;
}

StringUtil::Texts StringUtil::FilterStringArray(const Texts& values, const Texts& validValues) {
  Texts valid;
  // Keeps the order of `values` and its duplicates.
  std::copy_if(values.begin(), values.end(), std::back_inserter(valid), [&](const std::string& value) {
    return std::find(validValues.begin(), validValues.end(), value) != validValues.end();
  });
  return valid;
}

void StringUtil::SortStringArray(Texts& strings) {
  // Texts that differ only in case may end up in either order.
  std::sort(strings.begin(), strings.end(), [](const std::string& a, const std::string& b) {
    return lowerCase(a) < lowerCase(b);
  });
}

std::string StringUtil::ToString(Vec3 v) {
  return fmt::format("({}, {}, {})", toText(v.x), toText(v.y), toText(v.z));
}
std::string StringUtil::ToString(const Quat& q) {
  return fmt::format("({}, {}, {}, {})", toText(q.x), toText(q.y), toText(q.z), toText(q.w));
}

const Names::Entry* StringUtil::find(const Names& names, std::string_view value, bool ignoreCase) {
  for (const Names::Entry& entry : names.entries())
    if (Compare(entry.name, value, ignoreCase) == 0) return &entry;
  return nullptr;
}
