// Writes changes of a record into the text from which it was read. Comments, the order of attributes and all lines of what
// has not changed stay as they are.
//
//   std::string edited = RecordTextEdit::apply(text, before, after, SegmentFactory::Instance);
#pragma once

#include "leveldata/format/IDataSerializable.h"

namespace RecordTextEdit {

// `before` is what the text says. Throws when the result would not read as `after`.
std::string apply(const std::string& text, const IDataSerializable& before, const IDataSerializable& after,
                  const IDataSerializableFactory& factory);

// A single value as it would be written: the text of an attribute, or elements for records and lists of them.
std::string print(const Type& type, const void* value);
// Throws and changes nothing when it cannot.
void parse(const Type& type, const std::string& text, void* value);

}  // namespace RecordTextEdit
