#include "engine/storage/Bytes.h"

namespace {

constexpr std::string_view kDigits = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

}  // namespace

std::string_view ByteReader::text() {
  // Each byte holds seven bits of the length, the lowest first. Its highest bit is set when another byte follows.
  std::uint64_t size = 0;
  for (int shift = 0;; shift += 7) {
    auto byte = number<std::uint8_t>();
    size |= std::uint64_t(byte & 0x7f) << shift;
    if (byte < 0x80) return take(size);
    if (shift == 28) fail("has a text of impossible length");
  }
}

int ByteReader::count(std::size_t bytesEach) {
  auto count = number<std::int32_t>();
  if (count < 0 || std::size_t(count) > rest() / bytesEach)
    fail(fmt::format("has an impossible count of {}", count));
  return count;
}

void ByteReader::fail(const std::string& problem) const {
  throw std::runtime_error(fmt::format("{} {} at byte {}", m_name, problem, m_at));
}

void ByteWriter::text(std::string_view text) {
  std::size_t size = text.size();
  for (; size >= 0x80; size >>= 7) number(static_cast<std::uint8_t>(size | 0x80));
  number(static_cast<std::uint8_t>(size));
  bytes.append(text);
}

std::string toBase64(std::string_view bytes) {
  std::string text;
  for (; !bytes.empty(); bytes.remove_prefix(std::min<std::size_t>(3, bytes.size()))) {
    std::uint32_t group = 0;
    for (std::size_t i = 0; i < 3; ++i)
      group = group << 8 | (i < bytes.size() ? static_cast<unsigned char>(bytes[i]) : 0);
    for (std::size_t i = 0; i < 4; ++i) text += i <= bytes.size() ? kDigits[group >> (18 - 6 * i) & 63] : '=';
  }
  return text;
}

std::string fromBase64(std::string_view text) {
  std::size_t size = text.size();
  while (size > 0 && text.size() - size < 2 && text[size - 1] == '=') --size;
  if (text.size() % 4 != 0) throw std::runtime_error("this is no Base64");
  std::string bytes;
  std::uint32_t group = 0;
  for (std::size_t i = 0; i < size; ++i) {
    std::size_t digit = kDigits.find(text[i]);
    if (digit == kDigits.npos) throw std::runtime_error("this is no Base64");
    group = group << 6 | static_cast<std::uint32_t>(digit);
    if (i % 4 != 0) bytes += static_cast<char>(group >> (6 - 2 * (i % 4)));
  }
  return bytes;
}
