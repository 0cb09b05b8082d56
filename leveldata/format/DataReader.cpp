#include "leveldata/format/DataReader.h"

#include <cstring>

static_assert(std::endian::native == std::endian::little, "numbers are copied as they are stored");

namespace {

constexpr int kDeepest = 64;  // a road nests seven deep

}  // namespace

DataReader::DataReader(std::string_view bytes) : m_bytes(bytes) {
  m_version = readNumber<std::int32_t>();
  if (!isTooNew() && hasTexts()) readTexts();
}

void DataReader::readTexts() {
  m_texts.resize(readCount(1));
  for (std::string_view& text : m_texts) text = readInlineText();
}

int DataReader::beginObject() {
  if (++m_depth > kDeepest) fail("nests too deep");
  return readCode();
}

bool DataReader::next(Value& value) {
  for (;;) {
    int tag = readCode();
    value.type = DataType(tag);
    switch (value.type) {
      case DataType::EndOfObject:
        --m_depth;
        return false;
      case DataType::Int_Zero:
      case DataType::Int_One:
      case DataType::Int_MinusOne:
        readKey(value);
        value.iValue = tag == int(DataType::Int_MinusOne) ? -1 : tag - int(DataType::Int_Zero);
        value.type = DataType::Int;
        return true;
      case DataType::Int:
        readKey(value);
        value.iValue = readNumber<std::int32_t>();
        return true;
      case DataType::Float:
        readKey(value);
        value.fValue = readNumber<float>();
        return true;
      case DataType::String:
        readKey(value);
        value.text = readText();
        return true;
      case DataType::IntArray:
      case DataType::FloatArray:
        readKey(value);
        value.count = readCount(4);
        value.numbers = take(value.count * 4);
        return true;
      case DataType::StringArray:
        readKey(value);
        value.count = readCount(hasTexts() ? 2 : 1);
        return true;
      case DataType::ObjectArray:
        readKey(value);
        value.count = readCount(hasShortCodes() ? 4 : 8);
        return true;
      case DataType::Object:
        readKey(value);
        value.count = 1;
        return true;
      default:
        break;  // unknown tags are skipped, and have nothing behind them
    }
  }
}

void DataReader::skip(const Value& value) {
  if (value.type == DataType::StringArray)
    for (int i = 0; i < value.count; ++i) readText();
  if (value.type == DataType::Object || value.type == DataType::ObjectArray)
    for (int i = 0; i < value.count; ++i) skipObject();
}

void DataReader::skipRest() {
  for (Value value; next(value);) skip(value);
}

int DataReader::readCode() {
  return hasShortCodes() ? readNumber<std::int16_t>() : readNumber<std::int32_t>();
}

void DataReader::readKey(Value& value) {
  if (!hasTexts()) {
    value.key = readInlineText();
    return;
  }
  value.keyNumber = readTextNumber();
  value.key = m_texts[value.keyNumber];
}

std::string_view DataReader::readText() {
  return hasTexts() ? m_texts[readTextNumber()] : readInlineText();
}

int DataReader::readTextNumber() {
  int number = readNumber<std::int16_t>();
  if (number < 0 || number >= int(m_texts.size())) fail(fmt::format("has no text {}", number));
  return number;
}

std::string_view DataReader::readInlineText() {
  // Seven bits a byte, the lowest first; the high bit tells that another follows.
  std::uint64_t size = 0;
  for (int shift = 0;; shift += 7) {
    auto byte = readNumber<std::uint8_t>();
    size |= std::uint64_t(byte & 0x7f) << shift;
    if (byte < 0x80) return take(size);
    if (shift == 28) fail("has a text of impossible length");
  }
}

int DataReader::readCount(int bytesEach) {
  int count = readNumber<std::int32_t>();
  if (count < 0 || std::size_t(count) > (m_bytes.size() - m_at) / bytesEach)
    fail(fmt::format("has an impossible count of {}", count));
  return count;
}

template <class T>
T DataReader::readNumber() {
  T number;
  std::memcpy(&number, take(sizeof number).data(), sizeof number);
  return number;
}

std::string_view DataReader::take(std::size_t size) {
  if (size > m_bytes.size() - m_at) fail("ends too early");
  m_at += size;
  return {m_bytes.data() + m_at - size, size};
}

void DataReader::fail(const std::string& problem) const {
  throw std::runtime_error(fmt::format("level data {} at byte {}", problem, m_at));
}
