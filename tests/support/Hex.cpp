/*
 * Writes bytes as pairs of hex digits with spaces between, and reads them back.
 */
#include "tests/support/Hex.h"

#include <fmt/format.h>

std::string hex(const std::string& bytes) {
  std::string text;
  for (unsigned char byte : bytes) text += fmt::format("{}{:02x}", text.empty() ? "" : " ", byte);
  return text;
}

std::string bytes(const std::string& hex) {
  std::string bytes;
  // A pair and its space take three characters: "01 10" is read at 0 and 3.
  for (std::size_t at = 0; at + 1 < hex.size(); at += 3)
    bytes += char(std::stoi(hex.substr(at, 2), nullptr, 16));
  return bytes;
}
