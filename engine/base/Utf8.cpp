/*
 * Converts between UTF-8 and UTF-16 and offers text functions that count in UTF-16 units.
 * `takeCharacter` decodes one character and shortens the view, and `toUtf16` calls it until
 * nothing is left. `lengthOf`, `cut` and `hashOf` all go through `toUtf16`, so they agree on what
 * a unit is. Input that cannot be decoded becomes U+FFFD instead of an error.
 */
#include "engine/base/Utf8.h"

#include <bit>

namespace {

constexpr char32_t kUnreadable = 0xFFFD;
constexpr char32_t kFirstPair = 0x10000;  // characters from here on take two units

bool isHighHalf(char32_t unit) {
  return unit >= 0xD800 && unit < 0xDC00;
}
bool isLowHalf(char32_t unit) {
  return unit >= 0xDC00 && unit < 0xE000;
}

// The first byte tells the length, and each later one carries six bits. 0xE9 becomes 0xC0 | 3 and
// 0x80 | 0x29, that is C3 A9.
void append(std::string& text, char32_t character) {
  auto add = [&](char32_t bits) { text += static_cast<char>(bits); };
  auto addRest = [&](int shift) { add(0x80 | (character >> shift & 0x3F)); };
  if (character < 0x80) {
    add(character);
  } else if (character < 0x800) {
    add(0xC0 | character >> 6), addRest(0);
  } else if (character < kFirstPair) {
    add(0xE0 | character >> 12), addRest(6), addRest(0);
  } else {
    add(0xF0 | character >> 18), addRest(12), addRest(6), addRest(0);
  }
}

}  // namespace

// The text must not be empty, since its first byte is read at once.
char32_t takeCharacter(std::string_view& text) {
  auto byte = [&](std::size_t i) { return static_cast<unsigned char>(text[i]); };
  unsigned char first = byte(0);
  std::size_t ones = std::countl_one(first);  // as many as there are bytes, but none for a single one
  // A single leading one marks a continuation byte, which cannot begin a character, and more than
  // four are no UTF-8. Both give size 0.
  std::size_t size = ones == 0 ? 1 : ones >= 2 && ones <= 4 ? ones : 0;
  // By number of bytes: a smaller character in so many bytes is no UTF-8.
  constexpr char32_t kSmallest[] = {0, 0, 0x80, 0x800, kFirstPair};
  // Strips the length bits: for two bytes the mask is 0x1F, so C3 gives 3, and A9 then makes it 3
  // << 6 | 0x29 = 0xE9.
  char32_t character = size < 2 ? first : first & (0x7F >> size);
  bool isWhole = size > 0 && size <= text.size();
  for (std::size_t i = 1; isWhole && i < size; ++i) {
    isWhole = byte(i) >> 6 == 2;
    character = character << 6 | (byte(i) & 0x3F);
  }
  bool isCharacter = isWhole && character >= kSmallest[size] && character < 0x110000 &&
                     !isHighHalf(character) && !isLowHalf(character);
  // After an error just one byte is dropped, so loops still advance and a good character right
  // behind it is found.
  text.remove_prefix(isCharacter ? size : 1);
  return isCharacter ? character : kUnreadable;
}

std::u16string toUtf16(std::string_view text) {
  std::u16string units;
  while (!text.empty()) {
    char32_t character = takeCharacter(text);
    if (character < kFirstPair) {
      units += static_cast<char16_t>(character);
    } else {
      // U+1F600 less 0x10000 is 0xF600; its upper ten bits give D83D and its lower ten DE00.
      units += static_cast<char16_t>(0xD800 + ((character - kFirstPair) >> 10));
      units += static_cast<char16_t>(0xDC00 + ((character - kFirstPair) & 0x3FF));
    }
  }
  return units;
}

std::string toUtf8(std::u16string_view units) {
  std::string text;
  for (std::size_t i = 0; i < units.size(); ++i) {
    bool isPair = isHighHalf(units[i]) && i + 1 < units.size() && isLowHalf(units[i + 1]);
    if (isPair) {
      append(text, kFirstPair + ((units[i] - 0xD800) << 10) + (units[i + 1] - 0xDC00));
      ++i;
    } else {
      // Half a pair on its own has no valid UTF-8 form.
      append(text, isHighHalf(units[i]) || isLowHalf(units[i]) ? kUnreadable : units[i]);
    }
  }
  return text;
}

std::size_t lengthOf(std::string_view text) {
  return toUtf16(text).size();
}

std::string cut(std::string_view text, std::size_t from, std::size_t count) {
  std::u16string units = toUtf16(text);
  // `substr` throws when it starts past the end, hence the `min`. A cut through the middle of a
  // pair leaves U+FFFD there.
  return toUtf8(std::u16string_view(units).substr(std::min(from, units.size()), count));
}

std::vector<std::string> split(std::string_view text, char separator) {
  std::vector<std::string> parts;
  // An empty text has no parts, yet "a," has two, the second one empty.
  if (text.empty()) return parts;
  for (std::size_t end; (end = text.find(separator)) != text.npos; text.remove_prefix(end + 1))
    parts.emplace_back(text.substr(0, end));
  parts.emplace_back(text);
  return parts;
}

std::int32_t hashOf(std::string_view text) {
  // Units go to the two halves in turn, and unsigned numbers let the products wrap around. The
  // hash stops at the first zero unit.
  std::uint32_t even = 5381, odd = 5381;
  bool isOdd = false;
  for (char16_t unit : toUtf16(text)) {
    if (unit == 0) break;
    std::uint32_t& half = isOdd ? odd : even;
    half = half * 33 ^ unit;
    isOdd = !isOdd;
  }
  return static_cast<std::int32_t>(even + odd * 1566083941);
}
