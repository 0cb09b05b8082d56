#include "leveldata/format/DataReader.h"

#include "leveldata/format/DataSerializerPool.h"

namespace {

constexpr int kDeepest = 64;  // a road nests seven deep

}  // namespace

const DataObject* DataReader::read() {
  m_version = m_bytes.number<std::int32_t>();
  if (m_version > DataObject::VERSION) return nullptr;
  if (hasTexts()) {
    int count = m_bytes.count(1);
    m_texts.reserve(count);
    for (int i = 0; i < count; ++i) m_texts.push_back(m_bytes.text());
  }
  return readObject();
}

const DataObject* DataReader::readObject() {
  if (++m_depth > kDeepest) m_bytes.fail("nests too deep");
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
      return object.SetInt(key, m_bytes.number<std::int32_t>());
    }
    case DataType::Float: {
      std::string_view key = readText();
      return object.SetFloat(key, m_bytes.number<float>());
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
  int count = m_bytes.count(sizeof(T));
  std::span<T> numbers = DataSerializerPool::GetArray<T>(count);
  std::string_view stored = m_bytes.take(count * sizeof(T));
  std::copy(stored.begin(), stored.end(), reinterpret_cast<char*>(numbers.data()));
  return numbers;
}

std::vector<std::string_view> DataReader::readTexts() {
  std::vector<std::string_view> texts(m_bytes.count(hasTexts() ? 2 : 1));
  for (std::string_view& text : texts) text = readText();
  return texts;
}

std::vector<const DataObject*> DataReader::readObjects() {
  std::vector<const DataObject*> objects(m_bytes.count(hasShortCodes() ? 4 : 8));
  for (const DataObject*& object : objects) object = readObject();
  return objects;
}

int DataReader::readCode() {
  return hasShortCodes() ? m_bytes.number<std::int16_t>() : m_bytes.number<std::int32_t>();
}

std::string_view DataReader::readText() {
  if (!hasTexts()) return m_bytes.text();
  int index = m_bytes.number<std::int16_t>();
  if (index < 0 || index >= int(m_texts.size())) m_bytes.fail(fmt::format("has no text {}", index));
  return m_texts[index];
}
