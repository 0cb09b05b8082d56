// Fills records straight from the bytes. What is missing or of another form leaves its field as it was.
#pragma once

#include "engine/base/Record.h"
#include "leveldata/format/DataReader.h"

class RecordReader {
 public:
  explicit RecordReader(DataReader& reader) : m_reader(reader), m_fieldsOfKeys(reader.textCount()) {}
  void readFields(const Record& description, void* record);  // up to the end of the object that was begun

 private:
  class FieldFinder;
  using Value = DataReader::Value;
  // False, and nothing read, for a value that does not fit.
  bool readField(const Field& field, const Value& stored, void* record);
  bool readValue(const Type& type, const Value& stored, void* value);
  bool readEnumeration(const Type& type, const Value& stored, void* value);
  bool readList(const Type& type, const Value& stored, void* list);
  void readNested(const Type& type, void* value);

  DataReader& m_reader;
  // Which field each text was the key of last, to save comparing them.
  std::vector<const Field*> m_fieldsOfKeys;
};
