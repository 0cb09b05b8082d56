/*
 * Reads stored values one after another and puts each straight into its field. `readFields` asks a
 * `FieldFinder` for the field and `readValue` converts by the kind of the type; nested objects
 * lead back to `readFields` through `readNested`. After each value the reader must stand exactly
 * at the next one, so whatever is not read has to be skipped. That is why a function that answers
 * false must not have moved the reader.
 */
#include "leveldata/format/RecordReader.h"

#include <bitset>
#include <cstring>

#include "engine/base/Console.h"

using Kind = Type::Kind;

namespace {

template <class T>
T& as(void* value) {
  return *static_cast<T*>(value);
}

}  // namespace

// Finds the field for each stored value of a record. Values are mostly stored in the order of the fields, so each search
// starts at the field after the last one found.
class RecordReader::FieldFinder {
 public:
  FieldFinder(const Record& description, std::vector<const Field*>& fieldsOfKeys)
      : m_fields(description.inOrder()), m_fieldsOfKeys(fieldsOfKeys) {}

  // Answers none for an unknown key, and for a key that has come before: the first value counts.
  const Field* find(const Value& stored) {
    for (std::size_t i = 0; i < m_fields.size(); ++i) {
      // Wraps around at the end: with five fields and `m_next` at 3, the order is 3, 4, 0, 1, 2.
      // `m_next` may equal the number of fields; the search then starts at 0.
      std::size_t index = m_next + i < m_fields.size() ? m_next + i : m_next + i - m_fields.size();
      if (!isKeyOf(stored, m_fields[index])) continue;
      m_next = index + 1;
      // `test` throws for an index of 256 or more, so 256 fields are the most a record can have
      // here.
      if (!m_found.test(index)) return m_found.set(index), m_fields[index];
      Console::error("Duplicated key: {}", stored.key);
      break;
    }
    return nullptr;
  }

 private:
  bool isKeyOf(const Value& stored, const Field* field) {
    // Without a number the key has no place in the table, so the texts are compared.
    if (stored.keyNumber < 0) return field->key == stored.key;
    const Field*& known = m_fieldsOfKeys[stored.keyNumber];
    if (known == field) return true;
    if (field->key != stored.key) return false;
    // Classes can share a key. The table then holds the field of the class that matched last, and
    // the other class finds its own again by the text.
    known = field;
    return true;
  }

  const std::vector<const Field*>& m_fields;
  std::vector<const Field*>& m_fieldsOfKeys;
  std::size_t m_next = 0;
  std::bitset<256> m_found;
};

void RecordReader::readFields(const Record& description, void* record) {
  // The table of keys outlives this finder, so later records of the same class match by pointer.
  // Which fields were found is new for each record.
  FieldFinder fields(description, m_fieldsOfKeys);
  // Values that came before the one that says whether they count.
  std::vector<std::pair<const Field*, std::size_t>> early;
  std::size_t place = m_reader.place();
  for (Value stored; m_reader.next(stored); place = m_reader.place()) {
    const Field* field = fields.find(stored);
    // Whether a field counts can depend on a field that comes later. Its place is noted, and the
    // exchange empties `field`, so the next line skips the value for now.
    if (field && !field->isStored(record)) early.emplace_back(std::exchange(field, nullptr), place);
    if (!field || !readField(*field, stored, record)) m_reader.skip(stored);
  }
  // The second pass jumps back into the object. The caller goes on after it, so the end must be
  // kept and restored.
  std::size_t end = m_reader.place();
  for (auto [field, start] : early) {
    // Now all other fields are known. A value that still does not count is dropped.
    if (!field->isStored(record)) continue;
    m_reader.goTo(start);
    Value stored;
    m_reader.next(stored);
    readField(*field, stored, record);
  }
  m_reader.goTo(end);
}

bool RecordReader::readField(const Field& field, const Value& stored, void* record) {
  bool fits = false;
  field.edit(record, [&](void* value) { fits = readValue(*field.type, stored, value); });
  return fits;
}

bool RecordReader::readValue(const Type& type, const Value& stored, void* value) {
  bool isInt = stored.type == DataType::Int;
  switch (type.kind) {
    case Kind::Bool:
      if (isInt) as<bool>(value) = stored.iValue != 0;
      return isInt;
    case Kind::Int:
      if (isInt) as<int>(value) = stored.iValue;
      return isInt;
    case Kind::Float:
      if (stored.type != DataType::Float) return false;
      as<float>(value) = stored.fValue;
      return true;
    case Kind::Text:
      if (stored.type != DataType::String) return false;
      as<std::string>(value) = stored.text;
      return true;
    case Kind::Enumeration:
      return readEnumeration(type, stored, value);
    case Kind::Rgba8: {
      // The channels are the bytes at 0, 4, 8 and 12. An int above 255 loses its upper part: 300
      // gives 44.
      if (stored.type != DataType::IntArray || stored.count != 4) return false;
      // The lowest byte of each int.
      auto channel = [&](int index) { return std::uint8_t(stored.numbers[index * 4]); };
      as<Rgba8>(value) = {channel(0), channel(1), channel(2), channel(3)};
      return true;
    }
    case Kind::Record:
    case Kind::Pointer:
      if (stored.type != DataType::Object) return false;
      if (type.renew) type.renew(value);
      readNested(type, value);
      return true;
    case Kind::List:
      return readList(type, stored, value);
    default:
      // The count must match exactly: a type of three floats takes three, copied as 12 bytes, and
      // leaves an array of four unread.
      if (stored.type != DataType::FloatArray || stored.count != floatCount(type)) return false;
      std::memcpy(value, stored.numbers.data(), stored.numbers.size());
      return true;
  }
}

bool RecordReader::readEnumeration(const Type& type, const Value& stored, void* value) {
  const Names& names = type.names();
  bool isNumber = names.stored() == Names::Stored::Numbers;
  if (stored.type != (isNumber ? DataType::Int : DataType::String)) return false;
  auto number = isNumber ? std::optional<std::int64_t>(stored.iValue) : names.valueOf(stored.text);
  // Only a name can be unknown, since a number is taken as it is. `fail` must not return, because
  // the next line needs the number.
  if (!number) m_reader.fail(fmt::format("has an unknown {} \"{}\"", stored.key, stored.text));
  type.setNumber(value, *number);
  return true;
}

bool RecordReader::readList(const Type& type, const Value& stored, void* list) {
  const Type& element = *type.element;
  int floats = floatCount(element);
  if (floats || element.kind == Kind::Int) {
    if (stored.type != (floats ? DataType::FloatArray : DataType::IntArray)) return false;
    // An incomplete element at the end is ignored.
    int each = std::max(floats, 1), count = stored.count / each;
    type.resize(list, count);
    // Eight floats for elements of three give a count of 2 and copy 24 bytes; the last two floats
    // are left out. An empty list has no element 0 to copy to.
    if (count) std::memcpy(type.at(list, 0), stored.numbers.data(), count * each * 4);
    return true;
  }
  if (stored.type != (element.kind == Kind::Text ? DataType::StringArray : DataType::ObjectArray))
    return false;
  // Emptied first, so that no old element lends its values to fields missing in the new one.
  type.resize(list, 0);
  type.resize(list, stored.count);
  for (int i = 0; i < stored.count; ++i) {
    if (element.kind == Kind::Text)
      as<std::string>(type.at(list, i)) = m_reader.readText();
    else
      readNested(element, type.at(list, i));
  }
  return true;
}

void RecordReader::readNested(const Type& type, void* value) {
  // The number of the class must be read in any case, but it matters only for a pointer; a plain
  // record has a fixed class.
  int number = m_reader.beginObject();
  if (type.kind == Kind::Record) return readFields(*type.record, value);
  if (const Family::Member* member = type.family().find(number)) {
    member->create(value);
    return readFields(*member->record, type.held(value).record);
  }
  Console::error("Unable to build IDataSerializableObject of type {}", number);
  // An unknown class costs only this one value: it is replaced by a new value of the pointer type,
  // and the rest of the object is skipped so that reading can go on behind it.
  type.assign(value, type.make().get());
  m_reader.skipRest();
}
