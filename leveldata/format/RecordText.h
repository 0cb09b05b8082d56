// Level data as XML, for people. Plain values are attributes, and default values are left out.
//
//   <SegmentSequence>
//     <chunks>
//       <TrackChunk trackType="Snow"> ... </TrackChunk>
//
// The root element has the name of its record class. Everything that the binary format can store can be written as XML
// and read back.
#pragma once

#include "leveldata/format/IDataSerializable.h"

namespace RecordText {

std::string write(const IDataSerializable& record, const IDataSerializableFactory& factory);
// Errors begin with the file and the line, as "name:12". `name` is the file from which the text comes.
IDataSerializable read(const std::string& text, const std::string& name,
                       const IDataSerializableFactory& factory);

}  // namespace RecordText
