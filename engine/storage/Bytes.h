// Binary data: little-endian numbers, and UTF-8 texts behind their length.
//
//   ByteReader reader(bytes);
//   auto version = reader.number<std::int32_t>();
//   std::string_view name = reader.text();       // points into `bytes`
//
// Damaged data throws. The reader never reads past the end, and no damaged count makes its caller reserve memory
// for values that are not there.
#pragma once

#include <bit>
#include <cstdint>
#include <cstring>
#include <string>
#include <string_view>
#include <type_traits>

static_assert(std::endian::native == std::endian::little, "numbers are copied as they are stored");

class ByteReader {
 public:
  // Error messages begin with `name`.
  explicit ByteReader(std::string_view bytes, const char* name = "data") : m_bytes(bytes), m_name(name) {}

  template <class T>
  requires std::is_arithmetic_v<T> T number() {
    T number;
    std::memcpy(&number, take(sizeof number).data(), sizeof number);
    return number;
  }
  std::string_view text();
  std::string_view take(std::size_t size) {
    if (size > rest()) fail("ends too early");
    m_at += size;
    return {m_bytes.data() + m_at - size, size};
  }
  int count(std::size_t bytesEach);  // how many values follow; each takes `bytesEach` bytes or more

  std::size_t rest() const { return m_bytes.size() - m_at; }
  std::size_t place() const { return m_at; }
  void goTo(std::size_t place) { m_at = place; }  // an earlier answer of `place`
  [[noreturn]] void fail(const std::string& problem) const;

 private:
  std::string_view m_bytes;
  const char* m_name;
  std::size_t m_at = 0;
};

class ByteWriter {
 public:
  template <class T>
  requires std::is_arithmetic_v<T>
  void number(T number) { bytes.append(reinterpret_cast<const char*>(&number), sizeof number); }
  void text(std::string_view text);
  void count(std::size_t count) { number(static_cast<std::int32_t>(count)); }

  std::string bytes;
};

std::string toBase64(std::string_view bytes);
std::string fromBase64(std::string_view text);  // throws when the text is not Base64
