#include "core/saved/MD5Code.h"

#include <cstdint>

namespace {

// The first of 64 characters; the last is '~'. Never change it: players' devices store texts in this form.
constexpr char kFirst = '?';

}  // namespace

// Each character holds six bits, the most significant ones first.
std::string MD5Code::Encode(std::string_view source) {
  auto byte = [&](std::size_t i) { return i < source.size() ? static_cast<std::uint8_t>(source[i]) : 0; };
  std::string code((source.size() * 4 + 2) / 3, kFirst);
  for (std::size_t i = 0; i < code.size(); ++i) {
    std::size_t at = i * 6 / 8, offset = i * 6 % 8;
    int twoBytes = byte(at) << 8 | byte(at + 1);
    code[i] += (twoBytes >> (10 - offset)) & 63;
  }
  return code;
}

std::string MD5Code::Decode(std::string_view source) {
  auto value = [&](std::size_t i) { return static_cast<std::uint8_t>(source[i] - kFirst); };
  std::string text(source.size() * 3 / 4, 0);
  for (std::size_t i = 0; i < text.size(); ++i) {
    std::size_t at = i * 4 / 3;
    std::size_t used = 2 + i % 3 * 2;  // bits of the first value that belong to the previous byte
    text[i] = static_cast<char>((value(at) << used) + (value(at + 1) >> (6 - used)));
  }
  return text;
}
