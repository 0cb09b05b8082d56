/*
 * Turns a record in memory into a tree of DataObject nodes taken from a pool. The walk over the
 * description makes one node per record, the kind of each value picks its stored form, and records
 * inside fields or lists go back through the same walk, so the tree is as deep as the nesting. A
 * value that is left out, such as an empty pointer or list, gets no key.
 */
#include "leveldata/format/RecordWriter.h"

#include "leveldata/format/DataSerializerPool.h"

using Kind = Type::Kind;

namespace {

template <class T>
const T& as(const void* value) {
  return *static_cast<const T*>(value);
}

// A record that lies directly in a field gets type 0, because the description already fixes what
// it is. A held one gets its member id, which is how the node tells which member it was. Null
// means an empty pointer.
const DataObject* writeNested(const Type& type, const void* value) {
  if (type.kind == Kind::Record) return &RecordWriter::write(0, *type.record, value);
  Held held = type.held(value);
  return held ? &RecordWriter::write(held.member->id, *held.member->record, held.record) : nullptr;
}

// The ints come from the pool and not from the stack, since the node may keep the span after this
// call has returned.
std::span<const int> channelsOf(Rgba8 colour) {
  std::span<int> channels = DataSerializerPool::GetArray<int>(4);
  channels[0] = colour.r, channels[1] = colour.g, channels[2] = colour.b, channels[3] = colour.a;
  return channels;
}

}  // namespace

const DataObject& RecordWriter::write(int type, const Record& description, const void* record) {
  DataObject& object = DataSerializerPool::GetDataObject();
  object.type = type;
  description.each([&](const Field& field) {
    if (!field.isStored(record)) return;
    field.view(
        record, [&](const void* value) { RecordWriter(object).writeField(field.key, *field.type, value); });
  });
  return object;
}

void RecordWriter::writeField(std::string_view key, const Type& type, const void* value) {
  switch (type.kind) {
    case Kind::Bool:
      return m_object.SetInt(key, as<bool>(value));
    case Kind::Int:
      return m_object.SetInt(key, as<int>(value));
    case Kind::Float:
      return m_object.SetFloat(key, as<float>(value));
    case Kind::Text:
      return m_object.SetString(key, as<std::string>(value));
    case Kind::Enumeration: {
      std::int64_t number = type.number(value);
      if (type.names().stored() == Names::Stored::Numbers) return m_object.SetInt(key, int(number));
      // A number that has no name writes no key.
      if (const std::string* name = type.names().nameOf(number)) m_object.SetString(key, *name);
      return;
    }
    case Kind::Rgba8:
      return m_object.SetIntArray(key, channelsOf(as<Rgba8>(value)));
    case Kind::Record:
    case Kind::Pointer:
      if (const DataObject* nested = writeNested(type, value)) m_object.SetDataObject(key, nested);
      return;
    case Kind::List:
      if (type.count(value)) writeList(key, type, value);
      return;
    default:
      // The remaining kinds must consist of floats; a count of zero means that there is no stored
      // form.
      if (!floatCount(type)) throw std::logic_error(fmt::format("level data cannot store \"{}\"", key));
      return m_object.SetFloatArray(key, {static_cast<const float*>(value), std::size_t(floatCount(type))});
  }
}

void RecordWriter::writeList(std::string_view key, const Type& type, const void* list) {
  const Type& element = *type.element;
  std::size_t count = type.count(list);
  auto at = [&](std::size_t index) -> const void* { return type.at(const_cast<void*>(list), index); };
  // Elements made of floats go out as one flat array: 3 elements of 2 floats give 6. This reads on
  // from the first element, so the elements must lie next to each other. An empty list does not
  // get here, because writeField leaves it out.
  if (std::size_t floats = count * floatCount(element))
    return m_object.SetFloatArray(key, {static_cast<const float*>(at(0)), floats});
  switch (element.kind) {
    case Kind::Int:
      return m_object.SetIntArray(key, {static_cast<const int*>(at(0)), count});
    case Kind::Text: {
      auto texts = DataSerializerPool::GetArray<std::string_view>(count);
      for (std::size_t i = 0; i < count; ++i) texts[i] = as<std::string>(at(i));
      return m_object.SetStringArray(key, texts);
    }
    case Kind::Record:
    case Kind::Pointer: {
      auto objects = DataSerializerPool::GetArray<const DataObject*>(count);
      // An empty pointer stays as null, so that the elements after it keep their index.
      for (std::size_t i = 0; i < count; ++i) objects[i] = writeNested(element, at(i));
      return m_object.SetDataObjectArray(key, objects);
    }
    default:
      throw std::logic_error(fmt::format("level data cannot store the list \"{}\"", key));
  }
}
