#include "leveldata/format/DataReader.h"

#include <cstring>

#include "leveldata/format/DataSerializerPool.h"

static_assert(std::endian::native == std::endian::little, "numbers are copied as they are stored");

namespace {

constexpr int kDeepest = 64;  // a road nests seven deep

}  // namespace

const DataObject* DataReader::read() {
  m_version = readNumber<std::int32_t>();
  if (m_version > DataObject::VERSION) return nullptr;
  if (hasTexts()) {
    int count = readCount(1);
    m_texts.reserve(count);
    for (int i = 0; i < count; ++i) m_texts.push_back(readInlineText());
  }
  return readObject();
}

const DataObject* DataReader::readObject() {
  if (++m_depth > kDeepest) fail("nests too deep");
  DataObject& object = DataSerializerPool::GetDataObject();
  object.type = readCode();
  for (;;) {
    auto tag = static_cast<DataType>(readCode());
    if (tag == DataType::EndOfObject) break;
    readValue(tag, object);
  }
  --m_depth;
  return &object;
}

void DataReader::readValue(DataType tag, DataObject& object) {
  switch (tag) {
    case DataType::Int_Zero:
      return object.SetInt(readText(), 0);
    case DataType::Int_One:
      return object.SetInt(readText(), 1);
    case DataType::Int_MinusOne:
      return object.SetInt(readText(), -1);
    case DataType::Int: {
      std::string_view key = readText();
      return object.SetInt(key, readNumber<std::int32_t>());
    }
    case DataType::Float: {
      std::string_view key = readText();
      return object.SetFloat(key, readNumber<float>());
    }
    case DataType::String:
    case DataType::Object:
    case DataType::IntArray:
    case DataType::FloatArray:
    case DataType::StringArray:
    case DataType::ObjectArray: {
      std::string_view key = readText();
      return object.AddValue({key, tag, readReference(tag)});
    }
    default:
      return;  // unknown ones are skipped
  }
}

DataValue::Reference DataReader::readReference(DataType tag) {
  switch (tag) {
    case DataType::String:
      return readText();
    case DataType::Object:
      return readObject();
    case DataType::IntArray:
      return readNumbers<int>();
    case DataType::FloatArray:
      return readNumbers<float>();
    case DataType::StringArray:
      return readTexts();
    default:
      return readObjects();
  }
}

template <class T>
std::span<const T> DataReader::readNumbers() {
  int count = readCount(sizeof(T));
  std::span<T> numbers = DataSerializerPool::GetArray<T>(count);
  std::string_view stored = take(count * sizeof(T));
  std::copy(stored.begin(), stored.end(), reinterpret_cast<char*>(numbers.data()));
  return numbers;
}

std::vector<std::string_view> DataReader::readTexts() {
  std::vector<std::string_view> texts(readCount(hasTexts() ? 2 : 1));
  for (std::string_view& text : texts) text = readText();
  return texts;
}

std::vector<const DataObject*> DataReader::readObjects() {
  std::vector<const DataObject*> objects(readCount(hasShortCodes() ? 4 : 8));
  for (const DataObject*& object : objects) object = readObject();
  return objects;
}

int DataReader::readCode() {
  return hasShortCodes() ? readNumber<std::int16_t>() : readNumber<std::int32_t>();
}

std::string_view DataReader::readText() {
  if (!hasTexts()) return readInlineText();
  int index = readNumber<std::int16_t>();
  if (index < 0 || index >= int(m_texts.size())) fail(fmt::format("has no text {}", index));
  return m_texts[index];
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
  return m_bytes.substr(m_at - size, size);
}

void DataReader::fail(const std::string& problem) const {
  throw std::runtime_error(fmt::format("level data {} at byte {}", problem, m_at));
}
