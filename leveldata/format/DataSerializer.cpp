#include "leveldata/format/DataSerializer.h"

#include "engine/base/Console.h"
#include "leveldata/format/DataSerializerPool.h"
#include "leveldata/format/RecordReader.h"
#include "leveldata/format/RecordWriter.h"

namespace {

bool insideSerialize = false, insideDeserialize = false;

// The whole of a call, however it ends. Calls share the pools, so a nested one is refused.
class Call {
 public:
  Call(bool& isInside, const char* name) : m_isInside(isInside), m_isAllowed(!isInside) {
    if (!m_isAllowed) Console::error("Nested {}() not supported", name);
    m_isInside = true;
  }
  ~Call() {
    if (!m_isAllowed) return;
    m_isInside = false;
    DataSerializerPool::ReturnAllAllocatedObjects();
  }
  explicit operator bool() const { return m_isAllowed; }

 private:
  bool& m_isInside;
  bool m_isAllowed;
};

}  // namespace

std::string DataSerializer::Serialize(const IDataSerializable& record,
                                      const IDataSerializableFactory* factory) {
  Call call(insideSerialize, "Serialize");
  if (!call) return {};
  int type = factory ? factory->GetSerializableType(record) : 0;
  return DataObject::ToBytes(RecordWriter::write(type, record.description(), record.record()));
}

IDataSerializable DataSerializer::Deserialize(std::string_view bytes,
                                              const IDataSerializableFactory& factory) {
  Call call(insideDeserialize, "Deserialize");
  const DataObject* root = call ? DataObject::FromBytes(bytes) : nullptr;
  if (!root) return {};
  IDataSerializable record = factory.GetInstance(root->type);
  if (record)
    RecordReader::read(*root, record.description(), record.record());
  else
    Console::error("Unable to build IDataSerializableObject of type {}", root->type);
  return record;
}

void DataSerializer::Deserialize(const IDataSerializable& record, std::string_view bytes) {
  Call call(insideDeserialize, "Deserialize");
  if (const DataObject* root = call ? DataObject::FromBytes(bytes) : nullptr)
    RecordReader::read(*root, record.description(), record.record());
}
