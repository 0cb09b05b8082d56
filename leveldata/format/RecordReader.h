// Fills records directly from the bytes. A field that is missing there, or has another type, keeps its value.
#pragma once

#include "engine/base/Record.h"
#include "leveldata/format/DataReader.h"

class RecordReader {
 public:
  explicit RecordReader(DataReader& reader) : m_reader(reader), m_fieldsOfKeys(reader.textCount()) {}
  void readFields(const Record& description, void* record);  // reads to the end of the present object

 private:
  class FieldFinder;
  using Value = DataReader::Value;
  // These answer false, and read nothing, when the stored value has another type than the field.
  bool readField(const Field& field, const Value& stored, void* record);
  bool readValue(const Type& type, const Value& stored, void* value);
  bool readEnumeration(const Type& type, const Value& stored, void* value);
  bool readList(const Type& type, const Value& stored, void* list);
  void readNested(const Type& type, void* value);

  DataReader& m_reader;
  // By the number of a key: the field that had it last. Comparing this is faster than comparing texts.
  std::vector<const Field*> m_fieldsOfKeys;
};
