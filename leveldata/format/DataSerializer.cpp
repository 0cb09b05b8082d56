/*
 * Joins the format to the records. Writing first builds a tree in the shared pools and then turns
 * it into bytes; reading goes from the bytes directly into the fields. Reading checks the version,
 * walks through all the bytes once, and only then touches a record.
 */
#include "leveldata/format/DataSerializer.h"

#include "engine/base/Console.h"
#include "leveldata/format/DataSerializerPool.h"
#include "leveldata/format/RecordReader.h"
#include "leveldata/format/RecordWriter.h"

namespace {

// Throws when the bytes are damaged, before any record has used memory or changed.
void check(DataReader reader) {
  reader.skipObject();
}

// Exists during one call of `Serialize`. All calls use the same pools, so a call inside another one is refused.
class WritingCall {
 public:
  WritingCall() : m_isNested(std::exchange(s_isWriting, true)) {
    if (m_isNested) Console::error("Nested Serialize() not supported");
  }
  // A nested call must leave the flag and the pools alone, since the outer call still uses them.
  ~WritingCall() {
    if (m_isNested) return;
    s_isWriting = false;
    DataSerializerPool::ReturnAllAllocatedObjects();
  }
  bool isNested() const { return m_isNested; }

 private:
  static inline bool s_isWriting = false;
  bool m_isNested;
};

}  // namespace

std::string DataSerializer::Serialize(
    const IDataSerializable& record, const IDataSerializableFactory* factory) {
  WritingCall call;
  if (call.isNested()) return {};
  int type = factory ? factory->GetSerializableType(record) : 0;
  // The text is complete before the call object is destroyed and the pools take their memory back.
  return DataObject::ToBytes(RecordWriter::write(type, record.description(), record.record()));
}

IDataSerializable DataSerializer::Deserialize(
    std::string_view bytes, const IDataSerializableFactory& factory) {
  DataReader reader(bytes);
  if (reader.isTooNew()) return {};
  check(reader);
  int type = reader.beginObject();
  IDataSerializable record = factory.GetInstance(type);
  if (record)
    RecordReader(reader).readFields(record.description(), record.record());
  else
    Console::error("Unable to build IDataSerializableObject of type {}", type);
  return record;
}

void DataSerializer::Deserialize(const IDataSerializable& record, std::string_view bytes) {
  DataReader reader(bytes);
  if (reader.isTooNew()) return;
  check(reader);
  // Steps over the type number, which is not compared with the record's class.
  reader.beginObject();
  RecordReader(reader).readFields(record.description(), record.record());
}
