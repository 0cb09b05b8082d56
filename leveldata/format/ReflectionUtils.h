// Finds the fields of a record for which the level editor creates scene objects.
#pragma once

#include <vector>

#include "leveldata/format/IDataSerializable.h"

// A field that holds a record or a list of records, and the record that has this field.
struct DataSerializableFieldInfo {
  IDataSerializable data;
  const IDataSerializableFactory* factory;
  const Field* field;
  std::string niceFieldName;
  bool editable, visible;

  IDataSerializable nested() const;  // the record inside the field; none when it holds something else
};

namespace ReflectionUtils {

// Includes the lists inside its nested records; their names are "Outer.Inner".
std::vector<DataSerializableFieldInfo> GetArrayFields(const IDataSerializable& record);
std::vector<DataSerializableFieldInfo> GetNonInlineFields(const IDataSerializable& record);

const Field* GetField(const IDataSerializable& record, std::string_view name, const Type& type);
template <class T>
T GetFieldValue(const IDataSerializable& record, std::string_view name, T otherwise) {
  if (const Field* field = GetField(record, name, typeOf<T>()))
    field->view(record.record(), [&](const void* value) { otherwise = *static_cast<const T*>(value); });
  return otherwise;
}

std::string NiceFieldName(std::string_view name);  // "Obstacle Info List" for obstacleInfoList

}  // namespace ReflectionUtils
