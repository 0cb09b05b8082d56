/*
 * Walks through the bytes in one direction and hands out one value at a time. The version comes
 * first and decides how codes, keys and texts are read. For numbers, single texts and number
 * arrays, next takes the data along with the key; for nested content it stops after the key or the
 * count, and the caller goes on from there. The depth rises in beginObject and falls at the end
 * tag.
 */
#include "leveldata/format/DataReader.h"

namespace {

constexpr int kDeepest = 64;  // objects inside each other; roads have seven

}  // namespace

// If the version is too new, nothing after it is read, as its layout is unknown.
DataReader::DataReader(std::string_view bytes) : m_bytes(bytes, "level data") {
  m_version = m_bytes.number<std::int32_t>();
  if (!isTooNew() && hasTexts()) readTexts();
}

void DataReader::readTexts() {
  m_texts.resize(m_bytes.count(1));
  for (std::string_view& text : m_texts) text = m_bytes.text();
}

// The depth limit also bounds the recursion of callers: 64 open objects are allowed, and the 65th
// fails.
int DataReader::beginObject() {
  if (++m_depth > kDeepest) m_bytes.fail("nests too deep");
  return readCode();
}

// Sets only the fields that belong to the tag. A Value that is used again keeps old data in the
// others, so the type must be looked at first.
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
        // The tag itself carries the number: 100 gives 0, 101 gives 1, and 102 gives -1.
        value.iValue = tag == int(DataType::Int_MinusOne) ? -1 : tag - int(DataType::Int_Zero);
        value.type = DataType::Int;
        return true;
      case DataType::Int:
        readKey(value);
        value.iValue = m_bytes.number<std::int32_t>();
        return true;
      case DataType::Float:
        readKey(value);
        value.fValue = m_bytes.number<float>();
        return true;
      case DataType::String:
        readKey(value);
        value.text = readText();
        return true;
      case DataType::IntArray:
      case DataType::FloatArray:
        readKey(value);
        value.count = m_bytes.count(4);
        value.numbers = m_bytes.take(value.count * 4);
        return true;
      case DataType::StringArray:
        readKey(value);
        value.count = m_bytes.count(hasTexts() ? 2 : 1);
        return true;
      case DataType::ObjectArray:
        readKey(value);
        // The argument is the size of the smallest object, a type and an end tag: 2 + 2 bytes, or
        // 4 + 4 in old versions.
        value.count = m_bytes.count(hasShortCodes() ? 4 : 8);
        return true;
      case DataType::Object:
        readKey(value);
        value.count = 1;
        return true;
      default:
        break;  // an unknown tag is skipped; it has no key and no data
    }
  }
}

// Does nothing for the other types, because next has already gone past their data. A single object
// has a count of 1 and so takes the same path as an array.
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
  return hasShortCodes() ? m_bytes.number<std::int16_t>() : m_bytes.number<std::int32_t>();
}

void DataReader::readKey(Value& value) {
  if (!hasTexts()) {
    value.key = m_bytes.text();
    return;
  }
  value.keyNumber = readTextNumber();
  value.key = m_texts[value.keyNumber];
}

std::string_view DataReader::readText() {
  return hasTexts() ? m_texts[readTextNumber()] : m_bytes.text();
}

// The number is signed and has 16 bits, so only texts 0 to 32767 can be named.
int DataReader::readTextNumber() {
  int number = m_bytes.number<std::int16_t>();
  if (number < 0 || number >= int(m_texts.size())) m_bytes.fail(fmt::format("has no text {}", number));
  return number;
}
