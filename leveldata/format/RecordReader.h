// Fills a record from its tree. A value that is missing or of another form leaves its field as it was.
#pragma once

#include "engine/base/Record.h"
#include "leveldata/format/DataObject.h"

class RecordReader {
 public:
  static void read(const DataObject& object, const Record& description, void* record);

 private:
  explicit RecordReader(const DataObject& object) : m_object(object) {}
  void readField(std::string_view key, const Type& type, void* value) const;
  void readEnumeration(std::string_view key, const Type& type, void* value) const;
  void readList(std::string_view key, const Type& type, void* list) const;
  // The value of that key, when it is of that form.
  template <class T>
  const T* find(std::string_view key) const;

  const DataObject& m_object;
};
