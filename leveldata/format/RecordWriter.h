// Creates the tree of a record. The tree points into the record, so the record must not change before the tree is written.
#pragma once

#include "engine/base/Record.h"
#include "leveldata/format/DataObject.h"

class RecordWriter {
 public:
  static const DataObject& write(int type, const Record& description, const void* record);

 private:
  explicit RecordWriter(DataObject& object) : m_object(object) {}
  void writeField(std::string_view key, const Type& type, const void* value);
  void writeList(std::string_view key, const Type& type, const void* list);

  DataObject& m_object;
};
