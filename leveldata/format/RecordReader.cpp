#include "leveldata/format/RecordReader.h"

#include <cstring>

#include "engine/base/Console.h"

using Kind = Type::Kind;

namespace {

template <class T>
T& as(void* value) {
  return *static_cast<T*>(value);
}

void readNested(const DataObject& object, const Type& type, void* value) {
  if (type.kind == Kind::Record) return RecordReader::read(object, *type.record, value);
  if (const Family::Member* member = type.family().find(object.type)) {
    member->create(value);
    RecordReader::read(object, *member->record, type.held(value).record);
  } else {
    Console::error("Unable to build IDataSerializableObject of type {}", object.type);
    type.assign(value, type.make().get());
  }
}

// `each` numbers make one element; what is left over at the end is ignored.
template <class T>
void copyNumbers(std::span<const T> numbers, std::size_t each, const Type& type, void* list) {
  std::size_t count = numbers.size() / each;
  type.resize(list, count);
  if (count) std::memcpy(type.at(list, 0), numbers.data(), count * each * sizeof(T));
}

}  // namespace

void RecordReader::read(const DataObject& object, const Record& description, void* record) {
  RecordReader reader(object);
  description.each([&](const Field& field) {
    if (!field.isStored(record)) return;
    field.edit(record, [&](void* value) { reader.readField(field.key, *field.type, value); });
  });
}

template <class T>
const T* RecordReader::find(std::string_view key) const {
  const DataValue* value = m_object.FindValue(key);
  return value ? std::get_if<T>(&value->oValue) : nullptr;
}

void RecordReader::readField(std::string_view key, const Type& type, void* value) const {
  switch (type.kind) {
    case Kind::Bool:
      as<bool>(value) = m_object.GetInt(key, as<bool>(value)) != 0;
      return;
    case Kind::Int:
      as<int>(value) = m_object.GetInt(key, as<int>(value));
      return;
    case Kind::Float:
      as<float>(value) = m_object.GetFloat(key, as<float>(value));
      return;
    case Kind::Text:
      if (auto text = find<std::string_view>(key)) as<std::string>(value) = *text;
      return;
    case Kind::Enumeration:
      return readEnumeration(key, type, value);
    case Kind::Rgba8:
      if (std::span<const int> c = m_object.GetIntArray(key, {}); c.size() == 4)
        as<Rgba8>(value) = {std::uint8_t(c[0]), std::uint8_t(c[1]), std::uint8_t(c[2]), std::uint8_t(c[3])};
      return;
    case Kind::Record:
    case Kind::Pointer:
      if (const DataObject* object = m_object.GetDataObject(key, nullptr)) {
        if (type.renew) type.renew(value);
        readNested(*object, type, value);
      }
      return;
    case Kind::List:
      return readList(key, type, value);
    default:
      if (std::span<const float> floats = m_object.GetFloatArray(key, {});
          !floats.empty() && int(floats.size()) == floatCount(type))
        std::ranges::copy(floats, static_cast<float*>(value));
  }
}

void RecordReader::readEnumeration(std::string_view key, const Type& type, void* value) const {
  const Names& names = type.names();
  if (names.stored() == Names::Stored::Numbers)
    return type.setNumber(value, m_object.GetInt(key, int(type.number(value))));
  auto name = find<std::string_view>(key);
  if (!name) return;
  auto number = names.valueOf(*name);
  if (!number) throw std::runtime_error(fmt::format("level data has an unknown {} \"{}\"", key, *name));
  type.setNumber(value, *number);
}

void RecordReader::readList(std::string_view key, const Type& type, void* list) const {
  const Type& element = *type.element;
  auto refill = [&](const auto& stored, auto&& read) {
    type.resize(list, 0);
    type.resize(list, stored.size());
    for (std::size_t i = 0; i < stored.size(); ++i) read(stored[i], type.at(list, i));
  };
  if (int floats = floatCount(element)) {
    if (auto stored = find<std::span<const float>>(key)) copyNumbers(*stored, floats, type, list);
  } else if (element.kind == Kind::Int) {
    if (auto stored = find<std::span<const int>>(key)) copyNumbers(*stored, 1, type, list);
  } else if (element.kind == Kind::Text) {
    if (auto stored = find<DataObject::Texts>(key))
      refill(*stored, [](std::string_view text, void* value) { as<std::string>(value) = text; });
  } else if (auto stored = find<DataObject::Objects>(key)) {
    refill(*stored, [&](const DataObject* object, void* record) { readNested(*object, element, record); });
  }
}
