/*
 * Builds trees of nodes from bytes and finds values in them by key. Reading goes down recursively:
 * each value that is not a plain number becomes a reference to the bytes or to memory from the
 * pools. Lookups try the place after the last hit first, then a bit set that rules out absent
 * keys, and only then search the whole list.
 */
#include "leveldata/format/DataObject.h"

#include "engine/base/Console.h"
#include "leveldata/format/DataReader.h"
#include "leveldata/format/DataSerializerPool.h"
#include "leveldata/format/DataWriter.h"

namespace {

const DataObject* readObject(DataReader& reader);

// Copies the bytes into an array of the pool, because a span of int or float needs an aligned
// address and the bytes may lie at an odd one.
template <class T>
std::span<const T> alignedNumbers(const DataReader::Value& value) {
  std::span<T> numbers = DataSerializerPool::GetArray<T>(value.count);
  std::ranges::copy(value.numbers, reinterpret_cast<char*>(numbers.data()));
  return numbers;
}

// Reads the content that the reader has left in place after the key. Number arrays and single
// texts are already in the value; for the other types the elements must be read here, in order,
// before the reader goes on.
DataValue::Reference readReference(DataReader& reader, const DataReader::Value& value) {
  switch (value.type) {
    case DataType::String:
      return value.text;
    case DataType::Object:
      return readObject(reader);
    case DataType::IntArray:
      return alignedNumbers<int>(value);
    case DataType::FloatArray:
      return alignedNumbers<float>(value);
    case DataType::StringArray: {
      auto texts = DataSerializerPool::GetArray<std::string_view>(value.count);
      for (std::string_view& text : texts) text = reader.readText();
      return DataObject::Texts(texts);
    }
    // Only arrays of objects get here, since readObject handles int and float itself.
    default: {
      auto objects = DataSerializerPool::GetArray<const DataObject*>(value.count);
      for (const DataObject*& object : objects) object = readObject(reader);
      return DataObject::Objects(objects);
    }
  }
}

const DataObject* readObject(DataReader& reader) {
  // This reference is used again after nested calls have taken more nodes, so the pool must not
  // move a node that it has handed out.
  DataObject& object = DataSerializerPool::GetDataObject();
  object.type = reader.beginObject();
  for (DataReader::Value value; reader.next(value);) {
    if (value.type == DataType::Int)
      object.SetInt(value.key, value.iValue);
    else if (value.type == DataType::Float)
      object.SetFloat(value.key, value.fValue);
    else
      object.AddValue({value.key, value.type, readReference(reader, value)});
  }
  return &object;
}

}  // namespace

// Gives the bit for a key from its length and its first, middle and last bytes. For "lives" that
// is 5 + 7 * 108 + 31 * 118 + 101 * 115 = 16034, and modulo 256 it is bit 162. Different keys can
// share a bit, so a set bit proves nothing.
std::size_t DataObject::bitOf(std::string_view key) {
  if (key.empty()) return 0;
  auto letter = [&](std::size_t index) { return static_cast<unsigned char>(key[index]); };
  return (key.size() + 7 * letter(0) + 31 * letter(key.size() / 2) + 101 * letter(key.size() - 1)) % 256;
}

// Changes m_next although it is const, so two threads must not search the same node at once. A
// miss leaves m_next alone.
const DataValue* DataObject::FindValue(std::string_view key) const {
  // With duplicates the value at m_next may be a later one of the same key, so the shortcut is off
  // and the full search finds the first.
  if (m_next < m_data.size() && m_data[m_next].key == key && !m_hasDuplicates) return &m_data[m_next++];
  if (!m_keys[bitOf(key)]) return nullptr;
  for (std::size_t i = 0; i < m_data.size(); ++i) {
    if (m_data[i].key != key) continue;
    m_next = i + 1;
    return &m_data[i];
  }
  return nullptr;
}

// The search must come before the new value is stored, or it would find that value itself.
void DataObject::AddValue(const DataValue& value) {
  if (FindValue(value.key)) {
    Console::error("Duplicated key: {}", value.key);
    m_hasDuplicates = true;
  }
  m_keys.set(bitOf(value.key));
  m_data.push_back(value);
}

void DataObject::Clear() {
  type = 0;
  m_data.clear();
  m_keys.reset();
  m_hasDuplicates = false;
  m_next = 0;
}

// The type tag decides first. If it matches but the variant holds something else, such as nothing
// at all, the answer is an empty T and not the caller's default.
template <class T>
T DataObject::get(std::string_view key, DataType type, T otherwise) const {
  const DataValue* value = FindValue(key);
  if (!value || value->type != type) return otherwise;
  const T* held = std::get_if<T>(&value->oValue);
  return held ? *held : T();
}

int DataObject::GetInt(std::string_view key, int otherwise) const {
  const DataValue* value = FindValue(key);
  return value && value->type == DataType::Int ? value->iValue : otherwise;
}

float DataObject::GetFloat(std::string_view key, float otherwise) const {
  const DataValue* value = FindValue(key);
  return value && value->type == DataType::Float ? value->fValue : otherwise;
}

std::string_view DataObject::GetString(std::string_view key, std::string_view otherwise) const {
  return get(key, DataType::String, otherwise);
}

const DataObject* DataObject::GetDataObject(std::string_view key, const DataObject* otherwise) const {
  return get(key, DataType::Object, otherwise);
}

std::span<const int> DataObject::GetIntArray(std::string_view key, std::span<const int> otherwise) const {
  return get(key, DataType::IntArray, otherwise);
}

std::span<const float> DataObject::GetFloatArray(
    std::string_view key, std::span<const float> otherwise) const {
  return get(key, DataType::FloatArray, otherwise);
}

DataObject::Texts DataObject::GetStringArray(std::string_view key, Texts otherwise) const {
  return get(key, DataType::StringArray, otherwise);
}

DataObject::Objects DataObject::GetDataObjectArray(std::string_view key, Objects otherwise) const {
  return get(key, DataType::ObjectArray, otherwise);
}

// The tree refers to the bytes and to the pools, so it must not be used after either is gone.
const DataObject* DataObject::FromBytes(std::string_view bytes) {
  DataReader reader(bytes);
  return reader.isTooNew() ? nullptr : readObject(reader);
}

std::string DataObject::ToBytes(const DataObject& object) {
  return DataWriter().write(object);
}
