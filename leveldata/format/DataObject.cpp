#include "leveldata/format/DataObject.h"

#include "engine/base/Console.h"
#include "leveldata/format/DataReader.h"
#include "leveldata/format/DataWriter.h"

std::size_t DataObject::bitOf(std::string_view key) {
  if (key.empty()) return 0;
  auto letter = [&](std::size_t index) { return static_cast<unsigned char>(key[index]); };
  return (key.size() + 7 * letter(0) + 31 * letter(key.size() / 2) + 101 * letter(key.size() - 1)) % 256;
}

const DataValue* DataObject::FindValue(std::string_view key) const {
  if (m_next < m_data.size() && m_data[m_next].key == key && !m_hasDuplicates) return &m_data[m_next++];
  if (!m_keys[bitOf(key)]) return nullptr;
  for (std::size_t i = 0; i < m_data.size(); ++i) {
    if (m_data[i].key != key) continue;
    m_next = i + 1;
    return &m_data[i];
  }
  return nullptr;
}

void DataObject::AddValue(DataValue value) {
  if (FindValue(value.key)) {
    Console::error("Duplicated key: {}", value.key);
    m_hasDuplicates = true;
  }
  m_keys.set(bitOf(value.key));
  m_data.push_back(std::move(value));
}

void DataObject::Clear() {
  type = 0;
  m_data.clear();
  m_keys.reset();
  m_hasDuplicates = false;
  m_next = 0;
}

template <class T>
const T& DataObject::get(std::string_view key, DataType type, const T& otherwise) const {
  static const T none{};
  const DataValue* value = FindValue(key);
  if (!value || value->type != type) return otherwise;
  const T* held = std::get_if<T>(&value->oValue);
  return held ? *held : none;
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

std::span<const float> DataObject::GetFloatArray(std::string_view key,
                                                 std::span<const float> otherwise) const {
  return get(key, DataType::FloatArray, otherwise);
}

const DataObject::Texts& DataObject::GetStringArray(std::string_view key, const Texts& otherwise) const {
  return get(key, DataType::StringArray, otherwise);
}

const DataObject::Objects& DataObject::GetDataObjectArray(std::string_view key,
                                                          const Objects& otherwise) const {
  return get(key, DataType::ObjectArray, otherwise);
}

const DataObject* DataObject::FromBytes(std::string_view bytes) {
  return DataReader(bytes).read();
}

std::string DataObject::ToBytes(const DataObject& object) {
  return DataWriter().write(object);
}
